using System.Numerics;

namespace Tidemark.Engine;

public sealed partial class Box
{
    /// <summary>The row, column or grid on this object, even a disabled one.</summary>
    internal LayoutGroup? Layout { get; set; }

    /// <summary>The size that the content file or code gives the box. If the width or height follows from the items in the box, it is 0 here.</summary>
    internal Vector2 OwnSize => new(FitsWidth ? 0 : Given.X, FitsHeight ? 0 : Given.Y);

    private bool FitsWidth => Layout is { FitsWidth: true };
    private bool FitsHeight => Layout is { FitsHeight: true };

    /// <summary>Lets the layouts around the box measure it again.</summary>
    public void MarkLayout()
    {
        if (SceneObject.Scene is not { } scene)
            return;
        var top = Layout;
        top?.Forget();
        for (var box = this; !box.IgnoresLayout && box.Parent is { Layout: { IsActiveAndEnabled: true } outer } parent; box = parent)
        {
            outer.Forget();
            top = outer;
        }
        if (top is { IsActiveAndEnabled: true })
            scene.World.Ui.MarkLayout(top);
    }

    /// <summary>Puts the box where the layout of its parent says, along one axis.</summary>
    /// <param name="start">From the parent's left or lower side.</param>
    internal void Arrange(int axis, float start, float length)
    {
        var area = Parent!.Rect;
        var (size, place) = (_rect.Size, LocalPlace);
        size[axis] = length;
        place[axis] = area.Min[axis] + start + Pivot[axis] * length;
        _anchorPoint = area.Min + area.Size * Anchors.Center;
        (_isPlaced, _isArranged) = (true, true);
        Apply(size, place);
    }

    /// <summary>Gives the box the size that its own layout needs.</summary>
    internal void Fit(int axis, float length)
    {
        var wanted = Given;
        wanted[axis] = length - Stretch[axis];
        if (Wide is { Size: not null } wide)
            wide.Size = wanted;
        else
            _size = wanted;
        Place();
    }
}
