using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets the shade leave something free. Delays are in seconds.</summary>
public static class TutorialShadeExtensions
{
    public static void ShowBindedToRectTransform(this TutorialShade shade, TutorialShade.BindToRectTransform parameters) => shade.Show(parameters);
    public static void ShowBindedToRectTransform(this TutorialShade shade, Box target, float delay) => shade.ShowBindedToRectTransform(target, true, delay);
    public static void ShowBindedToRectTransform(this TutorialShade shade, Box? target, bool tracking, float delay) =>
        shade.Show(new TutorialShade.BindToRectTransform { Target = target, TrackingEnabled = tracking, Delay = delay });
    public static void ShowBindedToRectTransform(this TutorialShade shade, Transform target, float delay) => shade.ShowBindedToRectTransform(target, true, delay);
    public static void ShowBindedToRectTransform(this TutorialShade shade, Transform target, bool tracking, float delay) =>
        shade.ShowBindedToRectTransform(target.GetComponent<Box>(), tracking, delay);

    public static void ShowBindedToTransform(this TutorialShade shade, TutorialShade.BindToTransform parameters) => shade.Show(parameters);
    public static void ShowBindedToTransform(this TutorialShade shade, Transform target, Vector2 size, float delay) =>
        shade.Show(new TutorialShade.BindToTransform { Target = target, Size = size, Delay = delay });
    public static void ShowBindedToTransform(this TutorialShade shade, Box target, Vector2 size, bool tracking, float delay) =>
        shade.Show(new TutorialShade.BindToTransform { Target = target.Transform, Size = size, TrackingEnabled = tracking, Delay = delay });
}
