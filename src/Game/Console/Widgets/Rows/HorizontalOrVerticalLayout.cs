using System.Numerics;

namespace Tidemark.Game;

/// <summary>A container that places its widgets in columns, in one row or in one column.</summary>
public abstract class HorizontalOrVerticalLayout : BaseContainerView, ILayoutSpacingApi, ILayoutPaddingApi, ILayoutAlignmentApi, ILayoutChildControlApi
{
    public float Spacing { get => Columns.Spacing.X; set => Columns.Spacing = new Vector2(value); }
    public Edges Padding { get => Columns.Padding; set => Columns.Padding = value; }
    public Align Alignment { get => Columns.Align; set => Columns.Align = value; }
    public bool ControlChildWidth { get => Columns.ControlChildWidth; set => Columns.ControlChildWidth = value; }
    public bool ControlChildHeight { get => Columns.ControlChildHeight; set => Columns.ControlChildHeight = value; }
    public bool ExpandChildWidth { get => Columns.ExpandChildWidth; set => Columns.ExpandChildWidth = value; }
    public bool ExpandChildHeight { get => Columns.ExpandChildHeight; set => Columns.ExpandChildHeight = value; }

    protected ColumnsLayout Columns => field ??= GetComponent<ColumnsLayout>()!;
}
