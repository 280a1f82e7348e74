namespace Tidemark.Game;

public static class IntSliderExtensions
{
    public static IntSlider AddIntSlider(this IConsoleContainerWidget container) => container.Place(new IntSlider());
    public static IntSlider AddIntSliderProperty(this IConsoleContainerWidget container, string title) => container.AddPropertyLayout(title).AddIntSlider();
}
