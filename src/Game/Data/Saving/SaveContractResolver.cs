using System.Collections;
using System.Reflection;
using System.Runtime.Serialization;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Tidemark.Game;

/// <summary>Tells the JSON library how each type is saved. By itself, the library would not know older names, and would take twice as long to load the first save of a run.</summary>
/// <param name="isStrict">Whether an unknown enumeration value is an error. A save may hold one, if a newer game has written it.</param>
public class SaveContractResolver(bool isStrict = false) : DefaultContractResolver
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private readonly JsonConverter[] _converters =
    [
        new SavedEnumConverter(isStrict),
        new SavedListConverter(isStrict),
        new SavedEnumMapConverter(isStrict),
        new SavedAxesConverter(),
    ];

    protected override JsonContract CreateContract(Type objectType)
    {
        var converter = ResolveContractConverter(objectType);
        JsonContract contract;
        if (Type.GetTypeCode(objectType) != TypeCode.Object || objectType == typeof(Guid))
            contract = new JsonPrimitiveContract(objectType);
        else if (IsA(typeof(List<>)) || IsA(typeof(HashSet<>)))
            contract = new JsonArrayContract(objectType);
        else if (IsA(typeof(Dictionary<,>)))
            contract = new JsonDictionaryContract(objectType);
        else if (objectType.GetCustomAttribute<JsonObjectAttribute>() is { MemberSerialization: MemberSerialization.OptIn })
            contract = DescribeRecord(objectType);
        else if (converter is not null)
            contract = new JsonObjectContract(objectType);
        else
            return base.CreateContract(objectType);
        contract.Converter = converter;
        contract.DefaultCreator = () => Activator.CreateInstance(objectType, nonPublic: true)!;
        // Drops entries that are null, as code that goes through the list or map would fail at them.
        if (contract is JsonArrayContract && !objectType.GetGenericArguments()[0].IsValueType
            || contract is JsonDictionaryContract && objectType.GetGenericArguments()[1] is { IsValueType: false } value && value != typeof(string))
        {
            contract.OnDeserializedCallbacks.Add(DropMissing);
        }
        return contract;

        bool IsA(Type general) => objectType.IsGenericType && objectType.GetGenericTypeDefinition() == general;
    }

    protected override JsonConverter? ResolveContractConverter(Type objectType) => Array.Find(_converters, converter => converter.CanConvert(objectType));

    protected override IValueProvider CreateMemberValueProvider(MemberInfo member) => new ReflectionValueProvider(member);

    private static void DropMissing(object entries, StreamingContext context)
    {
        if (entries is IDictionary map)
        {
            foreach (var key in map.Keys.Cast<object>().Where(key => map[key] is null).ToArray())
                map.Remove(key);
        }
        else if (entries is IList list)
        {
            for (var i = list.Count - 1; i >= 0; i--)
            {
                if (list[i] is null)
                    list.RemoveAt(i);
            }
        }
    }

    private static JsonObjectContract DescribeRecord(Type type)
    {
        var contract = new JsonObjectContract(type) { MemberSerialization = MemberSerialization.OptIn };
        for (var declaring = type; declaring is not null; declaring = declaring.BaseType)
            AddMembers(contract.Properties, declaring.GetFields(Own));
        for (var declaring = type; declaring is not null; declaring = declaring.BaseType)
            AddMembers(contract.Properties, declaring.GetProperties(Own));
        return contract;
    }

    private static void AddMembers(JsonPropertyCollection properties, MemberInfo[] members)
    {
        foreach (var member in members)
        {
            if (member.GetCustomAttribute<JsonPropertyAttribute>() is not { } saved)
                continue;
            properties.AddProperty(Describe(member, saved.PropertyName ?? member.Name, isWritten: true));
            if (member.GetCustomAttribute<SavedAlsoAsAttribute>() is { } older)
                properties.AddProperty(Describe(member, older.Name, isWritten: false));
        }
    }

    private static JsonProperty Describe(MemberInfo member, string name, bool isWritten) => new()
    {
        PropertyName = name,
        PropertyType = (member as FieldInfo)?.FieldType ?? ((PropertyInfo)member).PropertyType,
        DeclaringType = member.DeclaringType,
        UnderlyingName = member.Name,
        ValueProvider = new SavedMember(member),
        Readable = isWritten,
        Writable = true,
    };
}
