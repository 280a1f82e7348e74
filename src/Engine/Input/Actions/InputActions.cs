namespace Tidemark.Engine;

/// <summary>The input actions that a JSON file defines.</summary>
public sealed class InputActions : IDisposable
{
    internal InputActions(string name, IReadOnlyList<InputMap> maps, IReadOnlyList<InputScheme> schemes)
    {
        Name = name;
        Maps = maps;
        Schemes = schemes;
    }

    public string Name { get; }
    public IReadOnlyList<InputMap> Maps { get; }
    public IReadOnlyList<InputScheme> Schemes { get; }
    public IEnumerable<InputAction> Actions => Maps.SelectMany(map => map.Actions);
    public IEnumerable<InputBinding> Bindings => Actions.SelectMany(action => action.Bindings);

    /// <summary>Only bindings that match this mask work. Without a mask, all bindings work.</summary>
    public InputBinding? BindingMask
    {
        get;
        set
        {
            field = value;
            foreach (var action in Actions)
                action.Mask = value;
        }
    }

    /// <exception cref="FormatException">The text is no set of input actions.</exception>
    public static InputActions FromJson(string json) => InputActionsReader.Read(json);

    /// <exception cref="ArgumentException">There is no such map.</exception>
    public InputMap Map(string name) =>
        Maps.FirstOrDefault(map => map.Name.Equals(name, StringComparison.OrdinalIgnoreCase)) ?? throw new ArgumentException($"'{Name}' has no map '{name}'.", nameof(name));

    /// <summary>An action by name, by "Map/Action" or by id.</summary>
    public InputAction? Find(string nameOrId)
    {
        var slash = nameOrId.IndexOf('/');
        var map = slash < 0 ? null : Maps.FirstOrDefault(map => map.Name.Equals(nameOrId[..slash], StringComparison.OrdinalIgnoreCase));
        return slash < 0 ? Maps.Select(candidate => candidate.Find(nameOrId)).FirstOrDefault(found => found is not null) : map?.Find(nameOrId[(slash + 1)..]);
    }

    public void Enable()
    {
        foreach (var map in Maps)
            map.Enable();
    }

    public void Disable()
    {
        foreach (var map in Maps)
            map.Disable();
    }

    public void Dispose() => Disable();
}
