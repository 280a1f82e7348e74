namespace Tidemark.Game;

/// <summary>A widget whose size can be set.</summary>
public abstract class SizedWidgetView : BaseWidgetView, ILayoutWidthApi, ILayoutHeightApi
{
    public float MinWidth { get => LayoutElement.Min.X; set => LayoutElement.Min = LayoutElement.Min with { X = value }; }
    public float PreferredWidth { get => LayoutElement.Preferred.X; set => LayoutElement.Preferred = LayoutElement.Preferred with { X = value }; }
    public float FlexibleWidth { get => LayoutElement.Flexible.X; set => LayoutElement.Flexible = LayoutElement.Flexible with { X = value }; }
    public float MinHeight { get => LayoutElement.Min.Y; set => LayoutElement.Min = LayoutElement.Min with { Y = value }; }
    public float PreferredHeight { get => LayoutElement.Preferred.Y; set => LayoutElement.Preferred = LayoutElement.Preferred with { Y = value }; }
    public float FlexibleHeight { get => LayoutElement.Flexible.Y; set => LayoutElement.Flexible = LayoutElement.Flexible with { Y = value }; }

    public LayoutItem LayoutElement => field ??= GetComponent<LayoutItem>() ?? SceneObject.AddComponent<LayoutItem>();
}
