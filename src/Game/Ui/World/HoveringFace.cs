using System.Numerics;

namespace Tidemark.Game;

/// <summary>The visible part of something that hovers over a place of the level: it pops up, follows the place and shrinks away.</summary>
/// <param name="owner">Its tweens belong to this.</param>
/// <param name="lift">Metres over the place.</param>
internal sealed class HoveringFace(Component owner, Group group, float lift = 0)
{
    private const float ShowTime = 0.15f;           // seconds

    private Transform? _anchor;

    /// <summary>Comes up over another place.</summary>
    public void Hover(Transform? anchor)
    {
        _anchor = anchor;
        Show();
    }

    public void Show()
    {
        owner.World.Tweens.Kill(owner);
        Follow();
        (group.Alpha, group.Transform.LocalScale) = (0, Vector3.Zero);
        owner.World.Tweens.Sequence().AppendInterval(ShowTime).AppendPop(group, 1, ShowTime, Ease.OutBack).SetId(owner);
    }

    public void Hide(Action? callback)
    {
        owner.World.Tweens.Kill(owner);
        var sequence = owner.World.Tweens.Sequence().AppendPop(group, 0, ShowTime, Ease.InBack);
        sequence.SetId(owner).SetUnscaled();
        if (callback is not null)
            sequence.AppendCallback(callback);
    }

    public void Follow()
    {
        if (_anchor.IsAlive())
            Helpers.PlaceWorldToRectPoint(owner.Transform, _anchor.Position + Vector3.UnitY * lift);
    }
}
