using System.Collections.Concurrent;

namespace Tidemark.Engine;

/// <summary>Knows the form in which content writes each type.</summary>
internal static class ValueShapes
{
    private static readonly ConcurrentDictionary<Type, ValueShape> Known = new();

    public static ValueShape Of(Type type) => Known.GetOrAdd(type, static type =>
    {
        var generic = type.IsGenericType ? type.GetGenericTypeDefinition() : null;
        if (type.IsArray || generic == typeof(List<>))
            return ValueShape.List;
        if (generic == typeof(Dictionary<,>))
            return ValueShape.Map;
        if (type == typeof(Curve))
            return ValueShape.Curve;
        if (type.IsAssignableTo(typeof(SettingsAsset)) || ContentTypes.KindOf(type) is not null)
            return ValueShape.File;
        if (type.IsInterface || type.IsAssignableTo(typeof(EngineObject)))
            return ValueShape.Reference;
        return AuthoredType.IsRecord(type) ? ValueShape.Record : ValueShape.Plain;
    });

    /// <summary>The type of the items in a list or map. Any other type is given back as it is.</summary>
    public static Type ItemOf(Type type) => Of(type) switch
    {
        ValueShape.List => type.IsArray ? type.GetElementType()! : type.GetGenericArguments()[0],
        ValueShape.Map => type.GetGenericArguments()[1],
        _ => type,
    };
}
