using System.Numerics;

namespace Tidemark.Game;

/// <summary>A part of the window that the HUD takes. What floats over the island keeps off it, or fades there.</summary>
public sealed class HudPatch : Component, INeedsBox
{
    private Box _box = null!;
    private Group? _group;
    private Canvas _canvas = null!;

    private bool IsSeen => _group is not { Alpha: <= 0 } && _box.Rect.Height > 0;
    private Rect Room => new(Seen(_box.Rect.Min), Seen(_box.Rect.Max));

    /// <param name="place">In pixels from the lower left corner.</param>
    public static bool AnyCovers(Rect place) => FindAt(place) is not null;

    /// <summary>The rectangle of a part of the HUD that overlaps this place.</summary>
    public static Rect? FindAt(Rect place)
    {
        foreach (var patch in World.Current.State<Patches>())
        {
            if (patch.IsSeen && patch.Room is var room && place.Overlaps(room))
                return room;
        }
        return null;
    }

    /// <summary>Whether a sign at this place would hide a text of the HUD. Only the middle of a text's box counts, as few texts fill their box.</summary>
    public static bool HasTextAt(Rect place)
    {
        var (patches, texts) = (World.Current.State<Patches>(), World.Current.State<Texts>());
        texts.Clear();
        foreach (var patch in patches)
        {
            if (patch.IsSeen)
                patch.SceneObject.GetComponentsInChildren(texts);
        }
        foreach (var text in texts)
        {
            if (text.Value.Length > 0 && UiFocus.PlaceOf(text) is var room && place.Overlaps(new Rect(room.Center - room.Size / 4, room.Center + room.Size / 4)))
                return true;
        }
        return false;
    }

    /// <summary>How many pixels the HUD leaves free to the left and right of a place, measured from its middle.</summary>
    public static (float Left, float Right) MeasureGap(Rect place)
    {
        var (middle, left, right) = (place.Center.X, float.PositiveInfinity, float.PositiveInfinity);
        foreach (var patch in World.Current.State<Patches>())
        {
            if (!patch.IsSeen || patch.Room is var room && (room.Max.Y <= place.Min.Y || room.Min.Y >= place.Max.Y))
                continue;
            if (room.Max.X <= middle)
                left = MathF.Min(left, middle - room.Max.X);
            else if (room.Min.X >= middle)
                right = MathF.Min(right, room.Min.X - middle);
        }
        return (left, right);
    }

    protected override void OnEnabled()
    {
        (_box, _group) = (GetComponent<Box>()!, GetComponent<Group>());
        _canvas = GetComponentInParent<Canvas>(includeInactive: true)!;
        World.State<Patches>().Add(this);
    }

    protected override void OnDisabled() => World.State<Patches>().Remove(this);

    private Vector2 Seen(Vector2 corner) => _canvas.GetScreenPoint(Transform.TransformPoint(new Vector3(corner, 0)));

    private sealed class Patches : List<HudPatch>;

    private sealed class Texts : List<Text>;
}
