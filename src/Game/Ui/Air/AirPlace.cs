using System.Numerics;

namespace Tidemark.Game;

/// <summary>Where something that floats over the island, such as a card or an arrow, lies in the window. In pixels.</summary>
public sealed class AirPlace(AirRank rank)
{
    public AirRank Rank { get; set; } = rank;

    public Rect Room { get; set; }

    /// <summary>Where a card or a sign belongs. If something is in its way, it moves aside to <see cref="Room"/>.</summary>
    public Rect Home { get; set; }

    /// <summary>Whether the thing is seen, so that others give way to it.</summary>
    public bool IsTaken { get; set; }

    /// <summary>Sets the room to where the box lies on the screen.</summary>
    public void Follow(Box box) => Follow(box, box.Rect.Size);

    /// <param name="size">The size of the visible part, around the middle of the box.</param>
    public void Follow(Box box, Vector2 size)
    {
        var canvas = box.GetComponentInParent<Canvas>()!;
        Room = new Rect(Seen(box.Rect.Center - size / 2), Seen(box.Rect.Center + size / 2));

        Vector2 Seen(Vector2 corner) => canvas.GetScreenPoint(box.Transform.TransformPoint(new Vector3(corner, 0)));
    }
}
