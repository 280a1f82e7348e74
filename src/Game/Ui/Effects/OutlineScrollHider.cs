using System.Numerics;

namespace Tidemark.Game;

/// <summary>Fades the outline of a text that scrolls out of a list.</summary>
public sealed class OutlineScrollHider : Component
{
    [Authored] private Outline _outline = null!;
    [Authored] private Transform? _target;                       // the list
    [Authored] private Vector2 _verticalZone;                   // upper and lower edge of the list, in units above its pivot
    [Authored] private Vector2 _blendRange = new(10, 20);

    private int _seenVersion = -1;

    public Transform? Target { get => _target; set => _target = value; }
    public Vector2 VerticalZone { get => _verticalZone; set => _verticalZone = value; }

    protected override void OnLateUpdate()
    {
        if (_target is null || Transform.Version == _seenVersion)
            return;
        _seenVersion = Transform.Version;
        _outline.Color = _outline.Color.WithAlpha(FindAlpha((Transform.Position.Y - _target.Position.Y) / HudManager.Instance.GlobalUIScale));
    }

    private float FindAlpha(float height)
    {
        var ((upper, lower), (blend, margin)) = ((_verticalZone.X, _verticalZone.Y), (_blendRange.X, _blendRange.Y));
        if (height > upper - blend)
            return Share(height + upper + blend - margin, -(blend + margin));
        return height < lower + blend ? 1 - Share(lower + blend - margin - height, blend + margin) : 1;
    }

    private static float Share(float part, float whole) => part == 0 ? 0 : part / whole;
}
