namespace Tidemark.Game;

/// <summary>Widgets beside each other.</summary>
public sealed class ConsoleHorizontalLayout : HorizontalOrVerticalLayout
{
    /// <summary>Raised each tick while the row is visible.</summary>
    public event Action? FrameUpdate;

    public static ConsoleHorizontalLayout Create() => InternalResources.CreateFromResource<ConsoleHorizontalLayout>("Controls/ConsoleHorizontalLayout");

    protected override void OnLateUpdate() => FrameUpdate?.Invoke();
}
