using System.Numerics;

namespace Tidemark.Game;

/// <summary>Opens the console by a button that floats over the game.</summary>
public sealed class OverlayButtonTrigger : IDevConsoleTrigger
{
    public const string PositionKey = "OverlayButtonTrigger.Position";
    public const string OverlayVisibleKey = "OverlayButtonTrigger.Visible";

    public bool VisibleByDefault { get; private set; } = true;
    public Vector2 DefaultPosition { get; private set; } = new(-100, 100);

    /// <summary>The point of the window from which the position is counted; 1 0 is the lower right corner.</summary>
    public Vector2 DefaultAnchor { get; private set; } = new(1, 0);

    public OverlayButtonTrigger SetVisibleByDefault(bool value)
    {
        VisibleByDefault = value;
        return this;
    }

    public OverlayButtonTrigger SetDefaultPosition(Vector2 position, Vector2 anchor)
    {
        (DefaultPosition, DefaultAnchor) = (position, anchor);
        return this;
    }

    public OverlayButtonTrigger SetDefaultPosition(Vector2 position) => SetDefaultPosition(position, new Vector2(0.5f));

    public void BindToDevConsole(IDevConsoleDesigner designer, IDevConsole console)
    {
        var view = InternalResources.CreateFromResource<OverlayButtonTriggerView>("Triggers/OverlayButtonTrigger");
        view.Clicked += console.Open;
        designer.Overlay?.AddWidget(view);
        designer.AddInitializeAction(ready => view.Init(ready, this));
    }
}
