using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Tells the row or column around this object how much room it needs. Where a value is -1, the object's own size or text decides.</summary>
public sealed class LayoutItem : Component, INeedsBox
{
    [Authored] private Vector2 _min = new(-1);
    [Authored] private Vector2 _preferred = new(-1);
    [Authored] private Vector2 _flexible = new(-1);

    public Vector2 Min { get => _min; set => Change(ref _min, value); }
    public Vector2 Preferred { get => _preferred; set => Change(ref _preferred, value); }
    public Vector2 Flexible { get => _flexible; set => Change(ref _flexible, value); }

    /// <summary>The size that the element asks for, after the values of this component have replaced its own.</summary>
    internal LayoutSize? Complete(LayoutSize? wish, int axis)
    {
        if (wish is null && Min[axis] < 0 && Preferred[axis] < 0 && Flexible[axis] < 0)
            return null;
        var (min, preferred, flexible) = wish ?? default;
        if (Min[axis] >= 0)
            min = Min[axis];
        if (Preferred[axis] >= 0)
            preferred = Preferred[axis];
        if (Flexible[axis] >= 0)
            flexible = Flexible[axis];
        return new LayoutSize(Preferred[axis] >= 0 ? MathF.Min(min, preferred) : min, MathF.Max(min, preferred), flexible);
    }

    protected internal override void OnEnabled() => Box.Of(SceneObject).MarkLayout();
    protected internal override void OnDisabled() => GetComponent<Box>()?.MarkLayout();

    private void Change(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;
        field = value;
        if (Owner is not null)
            GetComponent<Box>()?.MarkLayout();
    }
}
