using System.Numerics;

namespace Tidemark.Engine;

/// <summary>One gesture of the mouse or a finger, from press to release. Places are in pixels from the lower left corner.</summary>
public sealed class PointerEvent
{
    /// <summary>If a pointer has moved this many units, the player means to pull something. In a tap a finger slips less than that.</summary>
    public const float Pull = 40;

    /// <summary>0 for the mouse, fingers from 1. Keys have a number of their own, see <see cref="IsKey"/>.</summary>
    public int Pointer { get; init; }

    public bool IsMouse => Pointer == PointerChange.Mouse;

    /// <summary>Whether a key or a gamepad presses, by way of <see cref="UiFocus"/>.</summary>
    public bool IsKey => Pointer == PointerChange.Keys;

    public Vector2 Position { get; set; }
    public Vector2 PressPosition { get; init; }

    /// <summary>How far the pointer has moved since the last event.</summary>
    public Vector2 Delta { get; set; }

    /// <summary>Notches of the wheel, up and right positive.</summary>
    public Vector2 Scroll { get; init; }

    /// <summary>The camera that shows the pressed canvas; none if the canvas needs none.</summary>
    public Camera? PressCamera { get; init; }

    /// <summary>Units that the pointer moves before it drags. An element may ask for more when it hears of the press by <see cref="IDragReady"/>.</summary>
    public float DragThreshold { get; set; } = 10;

    /// <summary>The element that got the press; none when the press has turned into a drag of something else.</summary>
    public SceneObject? Pressed { get; internal set; }

    /// <summary>The element that is being dragged.</summary>
    public SceneObject? Dragged { get; internal set; }

    /// <summary>Whether the gesture has already done something, such as a drag: a click that comes now is only its end.</summary>
    public bool IsUsed { get; set; }

    /// <summary>The element that will be clicked if the pointer is also released there.</summary>
    internal SceneObject? Clickable { get; set; }

    /// <summary>The element that will be dragged if the pointer moves.</summary>
    internal SceneObject? Draggable { get; set; }

    /// <summary>Whether the end of the drag has been announced.</summary>
    internal bool HasEnded { get; set; }
}
