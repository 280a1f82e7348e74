using System.Numerics;

namespace Tidemark.Game;

/// <summary>Shows what a building site asks for while the player is near.</summary>
public sealed class CanvasViewTrigger : ResourceCollectorTrigger
{
    private const float LevelHeight = 1.5f;             // metres from one floor to the next
    private const float PopTime = 0.3f;
    private const float SideShare = 0.5f;               // a distance along X or Z counts as 0 if it is less than this share of the other one

    [Authored] private ILockable? _reciever;
    [Authored] private Canvas _canvas = null!;
    [Authored] private float _offset;                   // metres; the least for _offsetX and _offsetZ
    [Authored] private float _offset2 = 0.5f;           // metres by which each further row on the canvas brings it nearer along X
    [Authored] private float _offsetX;
    [Authored] private float _offsetZ;
    [Authored] private Vector3 _canvasOffset;

    private Vector3 _initialScale;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        (_offsetX, _offsetZ) = (MathF.Max(_offset, _offsetX), MathF.Max(_offset, _offsetZ));
        _initialScale = _canvas.Transform.LocalScale;
        _canvas.Enabled = false;
        _reciever?.AllParentsFull += OnAllParentsFull;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        World.Tweens.Kill(this);
        _canvas.Transform.LocalScale = _initialScale;
        _reciever?.AllParentsFull -= OnAllParentsFull;
    }

    protected override void OnBeginInteraction(ResourceCollector target)
    {
        if (_reciever is { IsLocked: true })
            return;
        _canvas.Transform.LocalPosition = FindPlace(target.Transform.Position);
        _canvas.Enabled = true;
        World.Tweens.Kill(this);
        _canvas.Transform.LocalScale = Vector3.Zero;
        World.Tweens.Sequence()
            .Append(_canvas.Transform.ScaleTo(_initialScale * 1.3f, PopTime).SetEase(Ease.OutQuint))
            .Append(_canvas.Transform.ScaleTo(_initialScale, PopTime).SetEase(Ease.OutQuint))
            .SetTarget(this);
    }

    protected override void OnEndInteraction(ResourceCollector target)
    {
        if (_reciever is { IsLocked: true })
            return;
        World.Tweens.Kill(this);
        _canvas.Transform.ScaleTo(0, PopTime).SetTarget(this).SetEase(Ease.InQuint).OnCompleted(() => _canvas.Enabled = false);
    }

    /// <summary>Shows the price at once to a player who stands here already when the site opens.</summary>
    private void OnAllParentsFull()
    {
        for (var i = Targets.Count - 1; i >= 0; i--)
            OnBeginInteraction(Targets[i]);
    }

    private Vector3 FindPlace(Vector3 player)
    {
        var place = _canvas.Transform.LocalPosition;
        if (_offsetX > 0 || _offsetZ > 0)
        {
            var (x, z) = FindSide(player - Transform.Position);
            var reach = MathF.Max(_offsetX - _offset2 * (_canvas.Transform.ChildCount - 1), 0);
            place = _canvasOffset + new Vector3(reach * x, 0, _offsetZ * z);
        }
        if (GetComponent<BoxCollider>() is { } area)
            place.Y = _canvasOffset.Y + (int)(area.Center.Y / LevelHeight) * LevelHeight;
        return place;
    }

    private static (int X, int Z) FindSide(Vector3 way)
    {
        var (x, z) = (way.X < 0 ? -1 : 1, way.Z < 0 ? -1 : 1);
        var (wide, deep) = (MathF.Abs(way.X), MathF.Abs(way.Z));
        if (wide >= deep)
            return (x, deep <= wide * SideShare ? 0 : z);
        return (wide <= deep * SideShare ? 0 : x, z);
    }
}
