using System.Numerics;

namespace Tidemark.Game;

/// <summary>Binds the sliding hand to objects or places. Delays are in seconds.</summary>
public static class SlideTutorialExtensions
{
    public static void ShowBindedToObject(this SlideTutorial pointer, SlideTutorial.BindToObject parameters) => pointer.Show(parameters);
    public static void ShowBindedToObject(this SlideTutorial pointer, Transform target, Vector3 fromOffset, Vector3 toOffset, float delay) =>
        pointer.Show(new SlideTutorial.BindToObject { Target = target, FromOffset = fromOffset, ToOffset = toOffset, Delay = delay });

    public static void ShowBindedToObjectsPair(this SlideTutorial pointer, SlideTutorial.BindToObjectsPair parameters) => pointer.Show(parameters);
    public static void ShowBindedToObjectPair(this SlideTutorial pointer, Transform source, Transform destination, float delay) =>
        pointer.ShowBindedToObjectPair(source, Vector3.Zero, destination, Vector3.Zero, delay);
    public static void ShowBindedToObjectPair(this SlideTutorial pointer, Transform source, Vector3 sourceOffset, Transform destination, Vector3 destinationOffset, float delay) =>
        pointer.Show(new SlideTutorial.BindToObjectsPair { Source = source, SourceOffset = sourceOffset, Destination = destination, DestinationOffset = destinationOffset, Delay = delay });

    public static void ShowBindedToWorldPosition(this SlideTutorial pointer, SlideTutorial.BindToWorldPosition parameters) => pointer.Show(parameters);
    public static void ShowBindedToWorldPosition(this SlideTutorial pointer, Vector3 from, Vector3 to, float delay) =>
        pointer.Show(new SlideTutorial.BindToWorldPosition { From = from, To = to, Delay = delay });
}
