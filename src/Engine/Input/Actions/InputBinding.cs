namespace Tidemark.Engine;

/// <summary>Ties an action to a control, such as <c>&lt;Keyboard&gt;/upArrow</c>. A direction made of keys takes several bindings: first one for the whole, then one for each key.</summary>
public sealed record InputBinding
{
    public string Name { get; init; } = "";
    public string Id { get; init; } = "";
    public string Path { get; init; } = "";

    /// <summary>The <see cref="InputScheme.BindingGroup"/> of each scheme in which the binding works, with a <c>;</c> between them. If this is empty, the binding works in all schemes.</summary>
    public string Groups { get; init; } = "";

    /// <summary>The action's name.</summary>
    public string Action { get; init; } = "";

    public bool IsComposite { get; init; }
    public bool IsPartOfComposite { get; init; }

    /// <summary>Whether the binding has all the values that the mask names. Of several groups one is enough.</summary>
    public bool Matches(InputBinding mask) =>
        IsSame(mask.Name, Name) && IsSame(mask.Id, Id) && IsSame(mask.Path, Path) && IsSame(mask.Action, Action)
        && (mask.Groups.Length == 0 || Groups.Length == 0 || mask.Groups.Split(';').Intersect(Groups.Split(';'), StringComparer.OrdinalIgnoreCase).Any());

    private static bool IsSame(string wanted, string actual) => wanted.Length == 0 || wanted.Equals(actual, StringComparison.OrdinalIgnoreCase);
}
