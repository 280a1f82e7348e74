namespace Tidemark.Game.Tests;

// Foes: he goes to them, and stands still to strike.
internal sealed partial class Player
{
    private const float ArmLength = 1.3f;                   // metres

    /// <summary>Beats everybody who holds a place, and then breaks their buildings.</summary>
    private void DestroyCamp(string zone, Func<bool> isOver)
    {
        while (!isOver())
        {
            // Whoever falls begins the level anew.
            var camp = Island.GetEnemySets(zone)[0];
            var foes = World.FindAll<AIEnemy>().Where(foe => foe.IslandBattleZone && foe.IsAlive).Select(foe => foe.Health!)
                .Concat(camp.EnemyBuildings.Where(building => building.SceneObject.IsActiveInHierarchy).Select(building => building.Health!)).Where(health => health.Value > 0).ToList();
            if (foes.MinBy(foe => Distance(foe.Transform.Position, Place)) is { } next)
                Strike(next);
            else
                Expect(isOver, 3, "Nobody is left, but the camp stands.");
        }
    }

    /// <summary>Goes up to somebody and stays there until he falls or runs away.</summary>
    private void Strike(CharacterHealth foe)
    {
        bool IsThere() => foe.IsAlive() && foe.SceneObject.IsActiveInHierarchy && foe.Value > 0;
        float Reach() => foe.GetComponent<Collider>() is { } body ? ArmLength + MathF.Max(0, body.Bounds.Size.X / 2 - 0.5f) : ArmLength;
        WalkTo(foe.Transform.Position, Reach(), () => !IsThere() || Distance(foe.Transform.Position, Place) < Reach());
        Stand(() => !IsThere() || Distance(foe.Transform.Position, Place) > Reach() + 0.5f, 15);
    }

    /// <summary>Fights whoever is nearest.</summary>
    private void Fight()
    {
        bool IsThere(AIEnemy foe) => foe.IsAlive() && foe.IsAlive;
        Expect(() => World.FindAll<AIEnemy>().Exists(IsThere), 30, "There is nobody to fight.");
        var foe = World.FindAll<AIEnemy>().Where(IsThere).MinBy(enemy => Distance(enemy.Transform.Position, Place))!;
        WalkTo(foe.Transform.Position, ArmLength, () => !IsThere(foe) || Distance(foe.Transform.Position, Place) < ArmLength);
        Stand(() => !IsThere(foe) || Distance(foe.Transform.Position, Place) > ArmLength + 0.5f, 15);
    }
}
