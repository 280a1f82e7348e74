using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Tidemark.Game;

/// <summary>Finds members under the names of older saves too, see <see cref="SavedAlsoAsAttribute"/>.</summary>
public class SaveContractResolver : DefaultContractResolver
{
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
