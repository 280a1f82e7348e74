using System.Numerics;

namespace Tidemark.Game;

// Buttons that hover over the island go aside where they would cover the HUD, speech or the button nearest to the hero.
public sealed partial class Airspace
{
    private const float Lead = 0.4f;                        // metres by which another button must be nearer to the hero to become the nearest one
    private const int MostObstacles = 6;                    // with so many obstacles on one side, that side has no room for the button

    private List<Rect> _buttons = [];                       // where all buttons and open popups were in the last tick
    private List<Rect> _nextButtons = [];                   // where the buttons and popups are that this tick has noted so far
    private long _pressedButtonTick;                        // the last tick in which a button could be pressed
    private AirPlace? _nearestButton;                       // the button nearest to the hero in the last tick
    private AirPlace? _nextNearest;                         // the button nearest to the hero, among those that this tick has noted so far
    private float _leastEffort;

    /// <summary>Notes that a button takes this room in this tick.</summary>
    /// <param name="isPressed">Whether the button can be pressed; if not, it is only to be read.</param>
    public void NoteButton(Rect room, bool isPressed = true)
    {
        _nextButtons.Add(room);
        if (isPressed)
            _pressedButtonTick = _tick;
    }

    /// <summary>Notes a hovering button, which may turn out to be the nearest to the hero.</summary>
    /// <param name="anchor">The place in the level to which the button belongs.</param>
    /// <param name="isPressed">Whether the button can be pressed; if not, it is only to be read.</param>
    public void NoteButton(AirPlace button, Vector3 anchor, bool isPressed)
    {
        NoteButton(button.Room, isPressed);
        if (Hero is null)
            return;
        var effort = ((anchor - Hero.Transform.Position) with { Y = 0 }).Length() - (IsNearest(button) ? Lead : 0);
        if (effort < _leastEffort)
            (_nextNearest, _leastEffort) = (button, effort);
    }

    /// <summary>Whether any hovering button can be pressed now, or a popup is open.</summary>
    public bool HasButtons => _pressedButtonTick >= _tick - 1;

    /// <summary>Whether a hovering button or an open popup overlaps the room.</summary>
    public bool HasButton(in Rect room)
    {
        foreach (var button in _buttons)
        {
            if (room.Overlaps(button))
                return true;
        }
        return false;
    }

    /// <summary>Whether this is the button nearest to the hero.</summary>
    public bool IsNearest(AirPlace button) => _nearestButton == button;

    /// <summary>How many pixels a button has to go aside to cover nothing important: negative to the left, infinitely many where there is no room.</summary>
    /// <param name="room">Where the button belongs.</param>
    /// <param name="side">1 for the right side, -1 for the left one.</param>
    public float FindWayAside(AirPlace button, in Rect room, int side)
    {
        var way = 0f;
        for (var i = 0; i < MostObstacles; i++)
        {
            var place = new Rect(room.Min + Vector2.UnitX * way, room.Max + Vector2.UnitX * way);
            if (way != 0 && (place.Min.X < 0 || place.Max.X > World.Current.Platform.Window.Size.X))
                break;
            if (FindObstacle(button, place, isAside: way != 0) is not { } obstacle)
                return way;
            way = side > 0 ? obstacle.Max.X - room.Min.X + 1 : obstacle.Min.X - room.Max.X - 1;
        }
        return side * float.PositiveInfinity;
    }

    /// <param name="isAside">Whether the button has gone aside. Only then is the hero an obstacle: at its own place the button rises over his head.</param>
    private Rect? FindObstacle(AirPlace button, in Rect place, bool isAside)
    {
        if (HudPatch.FindAt(place) is { } patch)
            return patch;
        if (_nearestButton is { } nearest && nearest != button && nearest.Room.Overlaps(place))
            return nearest.Room;
        foreach (var other in _places)
        {
            if (other is { Rank: AirRank.Speech, IsTaken: true } && other.Room.Overlaps(place))
                return other.Room;
        }
        return isAside && _heroRoom.Overlaps(place) ? _heroRoom : null;
    }
}
