using System.Numerics;

namespace Tidemark.Game;

public sealed partial class FocusFrame
{
    private const float Margin = 14;                    // units around the widget
    private const float BadgeMargin = 4;                // units more around a badge, or the round corner of the frame would cut it
    private const float Sliver = 30;                    // units of a large widget that must be in sight, or it has no frame
    private const float Pull = 0.4f;                    // share of the remaining way that the frame moves in a tick
    private const float UsualCorners = 30;
    private const float LineStep = 3;                   // units from one line to the next
    private const float Breath = 4;                     // units that the frame grows and shrinks

    [Authored] private List<BoxOutline> _lines = [];    // the outermost line first

    // Runs when most widgets have moved, so that the frame stays on its widget.
    protected override void OnLateUpdate()
    {
        if (_frame is null)
            return;
        // A page that has come in this tick has no frame yet. A closing page has none any more, as its buttons shrink away.
        var isSeen = _keys.AreInUse && Front is { } front && front == _mode.Front && _mode is not UnaskedMode && World.Ui.Edited is null && Focus.Widget.IsAlive() && !Focus.IsGround && UIScreenLayout.Screens.LastOrDefault() is not { IsClosing: true };
        if (isSeen)
        {
            var whole = WithBadges(Focus.Widget!);
            var seen = UiFocus.Clip(whole, Focus.Widget!);
            var least = Vector2.Min(whole.Size / 2, new Vector2(Sliver * World.Ui.Scale));
            isSeen = seen.Width >= least.X && seen.Height >= least.Y;
            if (isSeen)
                Surround(seen, leaps: !_frame.SceneObject.IsActive);
        }
        _frame.SceneObject.SetActive(isSeen);
    }

    /// <summary>The place of a widget together with the badges over its edge, so that the frame does not cut through them.</summary>
    private Rect WithBadges(Component widget)
    {
        var (whole, place, margin) = (Focus.Place, Focus.Place, new Vector2(BadgeMargin * World.Ui.Scale));
        for (var i = 0; i < widget.Transform.ChildCount; i++)
        {
            var child = widget.Transform.GetChild(i).SceneObject;
            if (!child.IsActive || !child.TryGetComponent<Plate>(out var plate))
                continue;
            var badge = UiFocus.PlaceOf(plate);
            if (badge.Min.X < whole.Min.X || badge.Min.Y < whole.Min.Y || badge.Max.X > whole.Max.X || badge.Max.Y > whole.Max.Y)
                place = new Rect(Vector2.Min(place.Min, badge.Min - margin), Vector2.Max(place.Max, badge.Max + margin));
        }
        return place;
    }

    private void Surround(Rect pixels, bool leaps)
    {
        var scale = World.Ui.Scale;
        var breath = Breath * (float)Math.Sin(World.Clock.UnscaledTime * 4);
        var place = (pixels.Center - World.Platform.Window.Size / 2) / scale;
        var size = pixels.Size / scale + new Vector2(2 * Margin + breath);
        _frame!.Position = leaps ? place : Vector2.Lerp(_frame.Position, place, Pull);
        _frame.Size = leaps ? size : Vector2.Lerp(_frame.Size, size, Pull);
        var corners = Margin + (Focus.Widget!.TryGetComponent<Plate>(out var plate) ? plate.Corners : UsualCorners);
        for (var i = 0; i < _lines.Count; i++)
            _lines[i].Corners = corners - i * LineStep;
    }
}
