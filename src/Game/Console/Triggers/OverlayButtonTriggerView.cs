using System.Numerics;

namespace Tidemark.Game;

/// <summary>The button that opens the console. It can be dragged out of the way, and remembers where it is.</summary>
public sealed class OverlayButtonTriggerView : Component, IConsoleOverlayWidget, IPointerClick, IPointerDown, IPointerUp
{
    private const float PressedScale = 1.1f;

    [Authored] private Sprite? _toolbarIcon;
    [Authored] private UiMovableObject _movableObject = null!;

    private ToolbarToggleButton? _toolbarToggle;

    public event Action? Clicked;

    public Box RectTransform => GetComponent<Box>()!;
    public bool Visible { get => SceneObject.IsActive; set => SetVisible(value, keep: false); }
    public Vector2 Position { get => _movableObject.Position; set => SetPosition(value, keep: false); }

    /// <param name="keep">Whether the next run starts with the same setting.</param>
    public void SetVisible(bool value, bool keep)
    {
        SceneObject.SetActive(value);
        _toolbarToggle?.Value = value;
        if (keep)
            ConsoleStateData.SetBool(OverlayButtonTrigger.OverlayVisibleKey, value);
    }

    /// <inheritdoc cref="SetVisible"/>
    public void SetPosition(Vector2 position, Vector2 anchor, bool keep)
    {
        _movableObject.SetPosition(position, anchor);
        if (keep)
            ConsoleStateData.SetVector2(OverlayButtonTrigger.PositionKey, _movableObject.Position);
    }

    /// <param name="position">The place, counted from the middle of the window.</param>
    /// <inheritdoc cref="SetVisible"/>
    public void SetPosition(Vector2 position, bool keep) => SetPosition(position, new Vector2(0.5f), keep);

    public void OnPointerDown(PointerEvent pointer) => Transform.LocalScale = new Vector3(PressedScale);
    public void OnPointerUp(PointerEvent pointer) => Transform.LocalScale = Vector3.One;

    public void OnPointerClick(PointerEvent pointer)
    {
        // A release after a drag is no click.
        if (!_movableObject.IsDragging && !pointer.IsUsed)
            Clicked?.Invoke();
    }

    internal void Init(IDevConsoleDesigner designer, OverlayButtonTrigger trigger)
    {
        _movableObject.ResetTransformAnchors();
        _movableObject.EndDrag += static moved => ConsoleStateData.SetVector2(OverlayButtonTrigger.PositionKey, moved.Position);
        _toolbarToggle = ConsoleUtils.CreateToolbarToggleButton("Button", _toolbarIcon);
        _toolbarToggle.ValueChanged += toggle => SetVisible(toggle.Value, keep: true);
        designer.Dashboard?.AddToolbarWidget(_toolbarToggle);
        SetVisible(ConsoleStateData.GetBool(OverlayButtonTrigger.OverlayVisibleKey, trigger.VisibleByDefault), keep: false);
        if (ConsoleStateData.GetVector2(OverlayButtonTrigger.PositionKey) is { } stored)
            SetPosition(stored, keep: false);
        else
            SetPosition(trigger.DefaultPosition, trigger.DefaultAnchor, keep: false);
    }
}
