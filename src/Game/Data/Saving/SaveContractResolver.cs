using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Tidemark.Game;

/// <summary>Knows how the values of each type are written, and finds members under the names of older saves too, see <see cref="SavedAlsoAsAttribute"/>.</summary>
public class SaveContractResolver : DefaultContractResolver
{
    private static readonly JsonConverter[] Converters =
    [
        new SavedEnumConverter(),
        new SavedEnumListConverter(),
        new SavedEnumMapConverter(),
        new SavedVectorConverter(),
        new SavedRotationConverter(),
    ];

    protected override IList<JsonProperty> CreateProperties(Type type, MemberSerialization memberSerialization)
    {
        var properties = base.CreateProperties(type, memberSerialization);
        foreach (var property in properties.ToArray())
        {
            foreach (var older in property.AttributeProvider!.GetAttributes(typeof(SavedAlsoAsAttribute), false).Cast<SavedAlsoAsAttribute>())
                properties.Add(ReadOnlyUnder(older.Name, property));
        }
        return properties;
    }

    /// <summary>Chosen once for each type: a list in the settings would be searched for every single value.</summary>
    protected override JsonConverter? ResolveContractConverter(Type objectType) =>
        Array.Find(Converters, converter => converter.CanConvert(objectType)) ?? base.ResolveContractConverter(objectType);

    /// <summary>Plain reflection: compiling a way to each member would take longer than all saves of a run.</summary>
    protected override IValueProvider CreateMemberValueProvider(MemberInfo member) => new ReflectionValueProvider(member);

    private static JsonProperty ReadOnlyUnder(string name, JsonProperty property) => new()
    {
        PropertyName = name,
        PropertyType = property.PropertyType,
        DeclaringType = property.DeclaringType,
        UnderlyingName = property.UnderlyingName,
        ValueProvider = property.ValueProvider,
        AttributeProvider = property.AttributeProvider,
        Converter = property.Converter,
        Readable = false,
        Writable = true,
    };
}
