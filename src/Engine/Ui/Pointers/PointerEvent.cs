using System.Numerics;

namespace Tidemark.Engine;

/// <summary>What the mouse, a finger or a key does to the widgets. Places are in pixels from the lower left corner.</summary>
public sealed class PointerEvent
{
    /// <summary>A press no longer clicks a button once the pointer has moved more than this many units.</summary>
    public const float Pull = 40;

    /// <summary>0 for the mouse; fingers and keys have higher numbers.</summary>
    public int Pointer { get; init; }

    public bool IsMouse => Pointer == PointerChange.Mouse;

    /// <summary>Whether a key or a gamepad presses.</summary>
    public bool IsKey => Pointer == PointerChange.Keys;

    public Vector2 Position { get; set; }
    public Vector2 PressPosition { get; init; }

    /// <summary>How far the pointer has moved since the last event.</summary>
    public Vector2 Delta { get; set; }

    /// <summary>Notches of the wheel, up and right positive.</summary>
    public Vector2 Scroll { get; init; }

    /// <summary>The camera that shows the pressed canvas; null if the canvas needs none.</summary>
    public Camera? PressCamera { get; init; }

    /// <summary>Units that the pointer moves before it drags. An element may change this in <see cref="IDragReady"/>.</summary>
    public float DragThreshold { get; set; } = 10;

    /// <summary>The element that is being pressed.</summary>
    public SceneObject? Pressed { get; internal set; }

    /// <summary>The element that is being dragged.</summary>
    public SceneObject? Dragged { get; internal set; }

    /// <summary>Whether the gesture should no longer count as a click, for example after a drag. Each <see cref="IPointerClick"/> has to check this itself.</summary>
    public bool IsUsed { get; set; }

    /// <summary>The element that will be clicked if the pointer is also released there.</summary>
    internal SceneObject? Clickable { get; set; }

    /// <summary>The element that will be dragged if the pointer moves.</summary>
    internal SceneObject? Draggable { get; set; }
}
