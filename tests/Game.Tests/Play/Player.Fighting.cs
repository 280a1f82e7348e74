namespace Tidemark.Game.Tests;

// Foes: he goes to them, and stands still to strike.
internal sealed partial class Player
{
    private const float ArmLength = 1.3f;                   // metres

    /// <summary>Beats everybody who holds a place, and then breaks their buildings. Whoever falls comes back and goes on.</summary>
    private void DestroyCamp(string zone)
    {
        var (state, end) = (Save.GetIslandEnemySet(zone), Time + MissionPatience);
        while (!state.AllEnemiesAreKilled)
        {
            if (Time > end)
                throw new StuckException($"The camp takes too long. {this}");
            if (Attend())
                continue;
            var (camp, level) = (Island.GetEnemySets(zone)[0], Location.Instance);
            bool IsHere() => IsHeroThere && Location.Instance == level;
            float GetWay(Component foe) => Distance(foe.Transform.Position, Place);
            if (World.FindAll<AIEnemy>().Where(foe => foe.IsAlive && foe.GetComponentInParent<IslandEnemySet>() == camp).MinBy(GetWay) is { } foe)
                Beat(foe, IsHere);
            else if (camp.EnemyBuildings.Where(building => building is { SceneObject.IsActiveInHierarchy: true, Health.Value: > 0 }).MinBy(GetWay) is { } building)
                Break(building, IsHere);
            else
                Expect(() => state.AllEnemiesAreKilled, 3, "Nobody is left, but the camp stands.");
        }
    }

    private void Break(EnemyBuilding building, Func<bool> isHere)
    {
        bool IsOver() => !isHere() || !building.IsAlive() || building.Health is not { Value: > 0 };
        var near = ArmLength + building.GetComponent<Collider>()!.Bounds.Size.X / 2 - 0.3f;
        WalkTo(building.Transform.Position, near, IsOver);
        Stand(IsOver, 20);
    }

    /// <summary>Goes where the mission points, and fights whoever is there.</summary>
    private void Defeat(MissionCondition mission)
    {
        const float Around = 12;                            // metres
        // He may have fallen.
        if (Attend())
            return;
        var level = Location.Instance;
        var place = World.FindAll<IslandMissionLink>().Find(link => link.Id == MissionsManager.Instance!.CurrentMission!.Id)?.CameraFocus?.Position ?? Place;
        AIEnemy? FindFoe() => World.FindAll<AIEnemy>().Where(foe => foe.IsAlive() && foe.IsAlive && Distance(foe.Transform.Position, place) < Around).MinBy(foe => Distance(foe.Transform.Position, Place));
        if (FindFoe() is null)
            WalkTo(place, 2, () => FindFoe() is not null);
        Expect(() => mission.WasPerformed || FindFoe() is not null, 30, "There is nobody to fight.");
        if (FindFoe() is { } foe)
            Beat(foe, () => IsHeroThere && Location.Instance == level);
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
