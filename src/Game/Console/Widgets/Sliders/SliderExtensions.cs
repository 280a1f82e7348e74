namespace Tidemark.Game;

/// <summary>Adds sliders to a container, those called properties behind a title in a row of their own.</summary>
public static class SliderExtensions
{
    public static IntSlider AddIntSlider(this IConsoleContainerWidget container) => container.Place(new IntSlider());
    public static IntSlider AddIntSliderProperty(this IConsoleContainerWidget container, string title) => container.AddPropertyLayout(title).AddIntSlider();
    public static FloatSlider AddFloatSlider(this IConsoleContainerWidget container) => container.Place(new FloatSlider());
    public static FloatSlider AddFloatSliderProperty(this IConsoleContainerWidget container, string title) => container.AddPropertyLayout(title).AddFloatSlider();
}
