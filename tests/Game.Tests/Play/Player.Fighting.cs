namespace Tidemark.Game.Tests;

// Foes: he goes to them, and stands still to strike.
internal sealed partial class Player
{
    private const float ArmLength = 1.3f;                   // metres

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
