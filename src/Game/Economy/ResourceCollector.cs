namespace Tidemark.Game;

/// <summary>A character that gathers. Areas know it by its id.</summary>
public sealed class ResourceCollector : Component, ITriggerTarget
{
    [Authored(IsMain = true)] private string _id = "Player";

    public event Action<ITriggerTarget>? Disabled;

    public string Id => _id;

    protected override void OnDisabled() => Disabled?.Invoke(this);
}
