using System.Numerics;

namespace Tidemark.Game;

/// <summary>A part of the window that the HUD takes. Cards in the world fade under it.</summary>
public sealed class HudPatch : Component, INeedsBox
{
    private Box _box = null!;
    private Group? _group;
    private Canvas _canvas = null!;

    /// <param name="place">In pixels from the lower left corner.</param>
    public static bool AnyCovers(Rect place)
    {
        foreach (var patch in World.Current.State<Patches>())
        {
            if (patch.Covers(place))
                return true;
        }
        return false;
    }

    protected override void OnEnabled()
    {
        (_box, _group) = (GetComponent<Box>()!, GetComponent<Group>());
        _canvas = GetComponentInParent<Canvas>(includeInactive: true)!;
        World.State<Patches>().Add(this);
    }

    protected override void OnDisabled() => World.State<Patches>().Remove(this);

    private bool Covers(Rect place) =>
        _group is not { Alpha: <= 0 } && _box.Rect.Height > 0 && place.Overlaps(new Rect(Seen(_box.Rect.Min), Seen(_box.Rect.Max)));

    private Vector2 Seen(Vector2 corner) => _canvas.GetScreenPoint(Transform.TransformPoint(new Vector3(corner, 0)));

    private sealed class Patches : List<HudPatch>;
}
