namespace Tidemark.Game;

public static class FloatSliderExtensions
{
    public static FloatSlider AddFloatSlider(this IConsoleContainerWidget container) => container.Place(new FloatSlider());
    public static FloatSlider AddFloatSliderProperty(this IConsoleContainerWidget container, string title) => container.AddPropertyLayout(title).AddFloatSlider();
}
