namespace Tidemark.Game;

/// <summary>A widget that is no component itself but owns one.</summary>
public abstract class ViewedWidget(SizedWidgetView view) : IConsoleInteractableWidget, ILayoutWidthApi, ILayoutHeightApi
{
    public Box RectTransform => view.RectTransform;
    public bool Visible { get => view.Visible; set => view.Visible = value; }
    public abstract bool Interactable { get; set; }

    public float MinWidth { get => view.MinWidth; set => view.MinWidth = value; }
    public float PreferredWidth { get => view.PreferredWidth; set => view.PreferredWidth = value; }
    public float FlexibleWidth { get => view.FlexibleWidth; set => view.FlexibleWidth = value; }
    public float MinHeight { get => view.MinHeight; set => view.MinHeight = value; }
    public float PreferredHeight { get => view.PreferredHeight; set => view.PreferredHeight = value; }
    public float FlexibleHeight { get => view.FlexibleHeight; set => view.FlexibleHeight = value; }
}
