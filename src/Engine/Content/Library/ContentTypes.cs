using System.Collections.Concurrent;
using System.Reflection;

namespace Tidemark.Engine;

/// <summary>The classes and assets that content may name.</summary>
internal sealed class ContentTypes
{
    /// <summary>The authored classes, shared by all libraries: the search takes a while, and many tests have a library of their own.</summary>
    private static readonly ConcurrentDictionary<Assembly, Type[]> Authored = new();
    private readonly Dictionary<Type, AssetSource> _assets = [];
    private readonly Assembly[] _assemblies;

    public ContentTypes(IEnumerable<Assembly> assemblies)
    {
        _assemblies = [.. assemblies.Distinct()];
        foreach (var type in _assemblies.SelectMany(assembly => Authored.GetOrAdd(assembly, FindAuthored)))
        {
            if (KindOf(type) is { } kind)
                Described.Add(kind, type);
            else
                (type.IsAssignableTo(typeof(Component)) ? Components : Settings).Add(type.Name, type);
        }
    }

    public ClassesByName Components { get; } = new();
    public ClassesByName Settings { get; } = new();

    /// <summary>Classes by the kind of file that describes their objects.</summary>
    public ClassesByName Described { get; } = new();

    /// <summary>The kind of file that describes objects of the class, if there is one.</summary>
    public static string? KindOf(Type type) => type.GetCustomAttribute<ContentFileAttribute>()?.Kind;

    public void AddAssets(Type type, AssetSource source) => _assets[type] = source;

    public IEnumerable<IContentCheck> CreateChecks() => _assemblies.SelectMany(assembly => assembly.GetTypes())
        .Where(type => type.IsAssignableTo(typeof(IContentCheck)) && !type.IsAbstract)
        .Select(type => (IContentCheck)Activator.CreateInstance(type, nonPublic: true)!);

    public AssetSource? FindAssets(Type type) => _assets.Count == 0 ? null : _assets.GetValueOrDefault(type);

    private static Type[] FindAuthored(Assembly assembly) =>
    [
        .. assembly.GetTypes().Where(type => !type.IsAbstract && !type.IsGenericTypeDefinition && type != typeof(Transform)
            && (type.IsAssignableTo(typeof(Component)) || type.IsAssignableTo(typeof(SettingsAsset)) || KindOf(type) is not null)),
    ];
}
