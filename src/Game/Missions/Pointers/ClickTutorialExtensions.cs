using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets the tapping hand point at something. Delays are in seconds.</summary>
public static class ClickTutorialExtensions
{
    public static void ShowBindedToObject(this ClickTutorial pointer, ClickTutorial.BindToObject parameters) => pointer.Show(parameters);
    public static void ShowBindedToObject(this ClickTutorial pointer, Transform target, float delay) => pointer.ShowBindedToObject(target, Vector3.Zero, true, delay);
    public static void ShowBindedToObject(this ClickTutorial pointer, Transform target, bool tracking, float delay) => pointer.ShowBindedToObject(target, Vector3.Zero, tracking, delay);
    public static void ShowBindedToObject(this ClickTutorial pointer, Transform target, Vector3 offset, float delay) => pointer.ShowBindedToObject(target, offset, true, delay);
    public static void ShowBindedToObject(this ClickTutorial pointer, Transform target, Vector3 offset, bool tracking, float delay) =>
        pointer.Show(new ClickTutorial.BindToObject { Target = target, Offset = offset, TrackingEnabled = tracking, Delay = delay });

    public static void ShowBindedToUiObject(this ClickTutorial pointer, ClickTutorial.BindToUiObject parameters) => pointer.Show(parameters);
    public static void ShowBindedToUiObject(this ClickTutorial pointer, Transform target, float delay) => pointer.ShowBindedToUiObject(target, Vector3.Zero, true, delay);
    public static void ShowBindedToUiObject(this ClickTutorial pointer, Transform target, bool tracking, float delay) => pointer.ShowBindedToUiObject(target, Vector3.Zero, tracking, delay);
    public static void ShowBindedToUiObject(this ClickTutorial pointer, Transform target, Vector3 offset, float delay) => pointer.ShowBindedToUiObject(target, offset, true, delay);
    public static void ShowBindedToUiObject(this ClickTutorial pointer, Transform target, Vector3 offset, bool tracking, float delay) =>
        pointer.Show(new ClickTutorial.BindToUiObject { Target = target, Offset = offset, TrackingEnabled = tracking, Delay = delay });

    public static void ShowBindedToUiPosition(this ClickTutorial pointer, ClickTutorial.BindToUiPosition parameters) => pointer.Show(parameters);
    public static void ShowBindedToUiPosition(this ClickTutorial pointer, Vector3 position, float delay) => pointer.ShowBindedToUiPosition(position, Vector3.Zero, delay);
    public static void ShowBindedToUiPosition(this ClickTutorial pointer, Vector3 position, Vector3 offset, float delay) =>
        pointer.Show(new ClickTutorial.BindToUiPosition { Position = position, Offset = offset, Delay = delay });

    public static void ShowBindedToWorldPosition(this ClickTutorial pointer, ClickTutorial.BindToWorldPosition parameters) => pointer.Show(parameters);
    public static void ShowBindedToWorldPosition(this ClickTutorial pointer, Vector3 position, float delay) => pointer.ShowBindedToWorldPosition(position, Vector3.Zero, delay);
    public static void ShowBindedToWorldPosition(this ClickTutorial pointer, Vector3 position, Vector3 offset, float delay) =>
        pointer.Show(new ClickTutorial.BindToWorldPosition { Position = position, Offset = offset, Delay = delay });
}
