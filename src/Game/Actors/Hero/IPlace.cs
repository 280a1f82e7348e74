using System.Numerics;

namespace Tidemark.Game;

/// <summary>A place that opens by itself when the hero stops there, such as a shop, a gate or a chest. <see cref="Visit"/> decides when.</summary>
public interface IPlace : IGoal
{
    bool CanOpen(ResourceCollector visitor);

    /// <summary>Whether the place also opens for a hero who has stopped there for something else, such as to fell a tree.</summary>
    bool HasOffer => true;

    /// <summary>If the hero has stopped here for something else, his waiting time begins only after these things, such as a headline.</summary>
    Attention Rivals => Attention.Show;

    /// <summary>Seconds that the hero has to stand still here, at least, until the place opens.</summary>
    /// <param name="isHeldUp">Whether the hero has stopped here for something else.</param>
    float GetPatience(bool isHeldUp) => isHeldUp ? Intent.Waiting + Intent.Staying : Intent.Stopped;

    /// <summary>Whether the hero walks into this place, so that he need not stop for it.</summary>
    /// <param name="way">The direction in which the player steers.</param>
    bool IsEnteredBy(ResourceCollector visitor, Vector3 way) => false;

    /// <summary>Opens the place.</summary>
    void OnMeant(ResourceCollector visitor);
}
