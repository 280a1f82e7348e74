namespace Tidemark.Engine;

/// <summary>Actions that are switched on and off together.</summary>
public sealed class InputMap(string name, string id, IReadOnlyList<InputAction> actions)
{
    public string Name { get; } = name;
    public string Id { get; } = id;
    public IReadOnlyList<InputAction> Actions { get; } = actions;

    public bool IsEnabled => Actions.Any(action => action.IsEnabled);

    public InputAction? Find(string nameOrId) =>
        Actions.FirstOrDefault(action => action.Name.Equals(nameOrId, StringComparison.OrdinalIgnoreCase) || (action.Id.Length > 0 && action.Id == nameOrId));

    public void Enable()
    {
        foreach (var action in Actions)
            action.Enable();
    }

    public void Disable()
    {
        foreach (var action in Actions)
            action.Disable();
    }
}
