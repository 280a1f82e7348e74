namespace Tidemark.Game;

/// <summary>A widget that can be told how much room to take.</summary>
public abstract class SizedWidgetView : BaseWidgetView, ILayoutWidthApi, ILayoutHeightApi
{
    public float MinWidth { get => Item.Min.X; set => Item.Min = Item.Min with { X = value }; }
    public float PreferredWidth { get => Item.Preferred.X; set => Item.Preferred = Item.Preferred with { X = value }; }
    public float FlexibleWidth { get => Item.Flexible.X; set => Item.Flexible = Item.Flexible with { X = value }; }
    public float MinHeight { get => Item.Min.Y; set => Item.Min = Item.Min with { Y = value }; }
    public float PreferredHeight { get => Item.Preferred.Y; set => Item.Preferred = Item.Preferred with { Y = value }; }
    public float FlexibleHeight { get => Item.Flexible.Y; set => Item.Flexible = Item.Flexible with { Y = value }; }

    protected LayoutItem Item => field ??= GetComponent<LayoutItem>() ?? SceneObject.AddComponent<LayoutItem>();
}
