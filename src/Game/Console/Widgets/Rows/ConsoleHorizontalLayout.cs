namespace Tidemark.Game;

/// <summary>Widgets beside each other.</summary>
public sealed class ConsoleHorizontalLayout : HorizontalOrVerticalLayout
{
    /// <summary>Once a tick, while it can be seen.</summary>
    public event Action? FrameUpdate;

    public static ConsoleHorizontalLayout Create() => InternalResources.CreateFromResource<ConsoleHorizontalLayout>("Controls/ConsoleHorizontalLayout");

    protected override void OnLateUpdate() => FrameUpdate?.Invoke();
}
