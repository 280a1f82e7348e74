namespace Tidemark.Engine;

/// <summary>Classes under the short names that content uses for them.</summary>
internal sealed class ClassesByName
{
    private readonly Dictionary<string, Type> _classes = [];
    private readonly Dictionary<string, Type> _doubles = [];

    public IEnumerable<string> Names => _classes.Keys;
    public IEnumerable<Type> Types => _classes.Values;

    public void Add(string name, Type type)
    {
        if (!_classes.TryAdd(name, type))
            _doubles.TryAdd(name, type);
    }

    /// <exception cref="InvalidOperationException">Several classes have the name.</exception>
    public Type? Find(string name)
    {
        if (_doubles.TryGetValue(name, out var other))
            throw new InvalidOperationException($"Content cannot tell {_classes[name].FullName} from {other.FullName}; rename one of them.");
        return _classes.GetValueOrDefault(name);
    }
}
