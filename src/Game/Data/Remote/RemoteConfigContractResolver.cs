using System.Collections;
using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Tidemark.Game;

/// <summary>Finds the settings that a text from the publisher can change.</summary>
internal sealed class RemoteConfigContractResolver() : SaveContractResolver(isStrict: true)
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    protected override JsonContract CreateContract(Type objectType)
    {
        var fields = FieldsOf(objectType).Where(field => field.IsDefined(typeof(AuthoredAttribute)) || field.IsDefined(typeof(JsonPropertyAttribute))).ToArray();
        // Types without settings, such as numbers and lists, are read as usual.
        if (fields.Length == 0)
            return base.CreateContract(objectType);
        var contract = new JsonObjectContract(objectType) { DefaultCreator = () => Activator.CreateInstance(objectType, nonPublic: true)! };
        foreach (var field in fields.Where(field => !field.IsDefined(typeof(JsonIgnoreAttribute))))
            contract.Properties.AddProperty(Reach(field));
        contract.ExtensionDataSetter = (_, name, _) => Log.Warning($"The remote configuration names '{name}', but {objectType.Name} has no such setting.");
        return contract;
    }

    private static IEnumerable<FieldInfo> FieldsOf(Type type) => type.BaseType is { } parent ? type.GetFields(Own).Concat(FieldsOf(parent)) : [];

    private static JsonProperty Reach(FieldInfo field)
    {
        var isCollection = field.FieldType != typeof(string) && field.FieldType.IsAssignableTo(typeof(IEnumerable));
        return new JsonProperty
        {
            PropertyName = NameOf(field),
            PropertyType = field.FieldType,
            DeclaringType = field.DeclaringType,
            UnderlyingName = field.Name,
            ValueProvider = new ReflectionValueProvider(field),
            Readable = true,
            Writable = true,
            NullValueHandling = NullValueHandling.Ignore,
            ObjectCreationHandling = isCollection ? ObjectCreationHandling.Replace : ObjectCreationHandling.Auto,
        };
    }

    /// <summary>The key of a setting in the remote configuration. The property StartLevel has the key "_startLevel", unless it has a <see cref="JsonPropertyAttribute"/>.</summary>
    private static string NameOf(FieldInfo field)
    {
        if (!field.Name.StartsWith('<'))
            return field.Name;
        var property = field.Name[1..field.Name.IndexOf('>')];
        return field.DeclaringType!.GetProperty(property, Own)?.GetCustomAttribute<JsonPropertyAttribute>() is { } known
            ? known.PropertyName ?? property
            : $"_{char.ToLowerInvariant(property[0])}{property[1..]}";
    }
}
