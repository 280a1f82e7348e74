using System.Numerics;

namespace Tidemark.Game;

/// <summary>A place that opens by itself to the hero who stops there or walks in: a page, an offer, a way. It says what opens; <see cref="Visit"/> says when.</summary>
public interface IPlace
{
    Transform Transform { get; }

    /// <summary>Whether the arrow leads to this place.</summary>
    bool IsGoal => Visit.IsGoal(Transform);

    /// <summary>Whether the place has something for a hero who has not stopped for anything else.</summary>
    bool CanOpen(ResourceCollector visitor);

    /// <summary>Whether it also has something for a hero who stands there for something else.</summary>
    bool HasOffer => true;

    /// <summary>After these, a hero who stands there for something else has all his time again to walk on.</summary>
    Attention Rivals => Attention.Show;

    /// <summary>How many seconds the hero has to stand still on the ground of this place until it opens.</summary>
    /// <param name="isHeldUp">The hero stands there for something else. He first sees what comes of that.</param>
    float GetPatience(bool isHeldUp) => isHeldUp ? Intent.Waiting + Intent.Staying : Intent.Stopped;

    /// <summary>Whether the hero walks into this place, so that he need not stop for it. A hero who only runs past does not.</summary>
    /// <param name="way">Where the player steers him. Where he looks does not count: a corner may turn him.</param>
    bool IsEnteredBy(ResourceCollector visitor, Vector3 way) => false;

    /// <summary>Called when the hero means this place.</summary>
    void OnMeant(ResourceCollector visitor);
}
