using System.Numerics;

namespace Tidemark.Game;

/// <summary>The wreck of the boat.</summary>
public sealed class IntroCrackedBoat : Component
{
    private const float SinkTime = 2;                       // seconds
    private const float HeroDepth = 6;                      // metres

    /// <summary>Puts the wreck in the place of the boat, and lets it sink with the hero.</summary>
    public void Move(Transform boat)
    {
        SceneObject.SetActive(true);
        (Transform.Position, Transform.Rotation) = (boat.Position, boat.Rotation);
        if (Location.Instance?.PlayerCharacter is { } hero)
        {
            hero.BoatDeath();
            hero.Transform.Position = boat.Position - HeroDepth * Vector3.UnitY;
            hero.SceneObject.SetActive(false);
        }
        Transform.MoveTo(Transform.Position - Vector3.UnitY, SinkTime);
    }
}
