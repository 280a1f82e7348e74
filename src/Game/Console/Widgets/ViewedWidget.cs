namespace Tidemark.Game;

/// <summary>The base of sliders, input fields and dropdowns. Each has a component that shows it: its view.</summary>
public abstract class ViewedWidget(IConsoleWidget view) : IConsoleInteractableWidget, ILayoutWidthApi, ILayoutHeightApi
{
    private const float NotSet = -1;

    private readonly ILayoutWidthApi? _width = view as ILayoutWidthApi;
    private readonly ILayoutHeightApi? _height = view as ILayoutHeightApi;

    public Box RectTransform => view.RectTransform;
    public bool Visible { get => view.Visible; set => view.Visible = value; }
    public abstract bool Interactable { get; set; }
    public float MinWidth { get => _width?.MinWidth ?? NotSet; set => _width?.MinWidth = value; }
    public float PreferredWidth { get => _width?.PreferredWidth ?? NotSet; set => _width?.PreferredWidth = value; }
    public float FlexibleWidth { get => _width?.FlexibleWidth ?? NotSet; set => _width?.FlexibleWidth = value; }
    public float MinHeight { get => _height?.MinHeight ?? NotSet; set => _height?.MinHeight = value; }
    public float PreferredHeight { get => _height?.PreferredHeight ?? NotSet; set => _height?.PreferredHeight = value; }
    public float FlexibleHeight { get => _height?.FlexibleHeight ?? NotSet; set => _height?.FlexibleHeight = value; }
}
