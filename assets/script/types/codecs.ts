import protobuf from 'protobufjs/light.js';

const { decoder, encoder, Message, Reader, Type, util, Writer } = protobuf;

/**
 * Has every message of a type own all its fields. The wire leaves out what is 0, false, "" or empty, and the library would keep
 * such fields on the prototype only, where a copy, a merge or JSON loses them.
 * It changes inner workings of the library, so `package.json` holds its exact version.
 */
export function ownAllFields(type: protobuf.Type): void {
  Type.generateConstructor = (each) => Object.assign(() => constructorOf(each), util.codegen());
  type.encode = compileWriter;
  type.setup = compileReader;
}

/** What all messages inherit. They become JSON as any record does, so that their large numbers stay numbers. */
const base = Object.create(Message.prototype, { toJSON: { value: undefined } });

function constructorOf(type: protobuf.Type): protobuf.Constructor<object> {
  const lines = util.codegen(['given']);
  for (const field of type.fieldsArray) {
    const { name, map, repeated, partOf, typeDefault } = field.resolve();
    // An `optional` field counts only when it is sent: otherwise it reads as null, and a merge keeps the old value.
    if (!partOf) lines('this[%j]=%s', name, map ? '{}' : repeated ? '[]' : JSON.stringify(typeDefault));
  }
  lines('if(given)for(const key of Object.keys(given))if(given[key]!=null&&key!=="__proto__")this[key]=given[key]');
  const made = lines() as unknown as protobuf.Constructor<object>;
  made.prototype = Object.create(base, { constructor: { value: made, configurable: true, writable: true } });
  // Inherited, because the library otherwise copies its static methods to each of them.
  return Object.setPrototypeOf(made, Message);
}

type Types = (protobuf.ReflectionObject | null)[];

const typesIn = (type: protobuf.Type): Types => type.fieldsArray.map((field) => field.resolve().resolvedType);

/** Stands in for `encode` until the first message is written. */
function compileWriter(this: protobuf.Type, message: object, writer?: protobuf.Writer): protobuf.Writer {
  this.encode = encoder(this)({ Writer, types: typesIn(this), util }) as typeof this.encode;
  return this.encode(message, writer);
}

/** The library calls this before the first message is read. It would compile a writer and three converters as well. */
function compileReader(this: protobuf.Type): protobuf.Type {
  const scope = { Reader, types: typesIn(this), util, C: this.ctor };
  // A 0 that was sent after all would delete the field, unless the field has presence.
  for (const field of this.fieldsArray)
    Object.defineProperty(field, 'hasPresence', { value: true, configurable: true });
  this.decode = decoder(this)(scope) as typeof this.decode;
  for (const field of this.fieldsArray) Reflect.deleteProperty(field, 'hasPresence');
  return this;
}
