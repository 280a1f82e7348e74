using System.Numerics;

namespace Tidemark.Game;

/// <summary>A place that opens by itself when the hero stops there or walks in, such as a shop, a gate or a chest. The place knows what opens; <see cref="Visit"/> decides when.</summary>
public interface IPlace
{
    Transform Transform { get; }

    /// <summary>Whether the arrow leads to this place.</summary>
    bool IsGoal => Visit.IsGoal(Transform);

    /// <summary>Whether the place can open for the hero now.</summary>
    bool CanOpen(ResourceCollector visitor);

    /// <summary>Whether the place also opens for a hero who has stopped there for something else.</summary>
    bool HasOffer => true;

    /// <summary>
    /// If the hero has stopped here for something else, the place does not open while the player looks at any of these. Afterwards he has the
    /// whole time again to walk on.
    /// </summary>
    Attention Rivals => Attention.Show;

    /// <summary>How many seconds the hero has to stand still on the ground of this place until it opens.</summary>
    /// <param name="isHeldUp">Whether the hero has stopped there for something else. He then has time to see the result of that first.</param>
    float GetPatience(bool isHeldUp) => isHeldUp ? Intent.Waiting + Intent.Staying : Intent.Stopped;

    /// <summary>Whether the hero walks into this place, so that he need not stop for it. A hero who only runs past does not.</summary>
    /// <param name="way">The direction in which the player steers the hero. Where the hero looks does not count: a corner may turn him.</param>
    bool IsEnteredBy(ResourceCollector visitor, Vector3 way) => false;

    /// <summary>Called when the place shall open: the hero has stood here long enough or has walked in, or the player presses Space.</summary>
    void OnMeant(ResourceCollector visitor);
}
