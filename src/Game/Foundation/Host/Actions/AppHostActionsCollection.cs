namespace Tidemark.Game;

/// <summary>Keeps the steps of the start-up for each layer, in the order in which they were added.</summary>
internal sealed class AppHostActionsCollection
{
    private readonly Dictionary<AppHostLayer, List<IAppHostAction>> _actions = [];

    public void Add(IAppHostAction action)
    {
        if (!_actions.TryGetValue(action.Layer, out var actions))
            _actions.Add(action.Layer, actions = []);
        actions.Add(action);
    }

    public IReadOnlyList<IAppHostAction> GetActions(AppHostLayer layer) => _actions.GetValueOrDefault(layer) ?? [];

    public void Clear() => _actions.Clear();
}
