using System.Numerics;

namespace Tidemark.Game.Tests;

// The kraken: off the seal on which its arm will fall, then at the arm, and at the head that follows it.
internal sealed partial class Player
{
    private const float BladeReach = 0.9f;                  // metres from where he stands to what he hits

    private static readonly Vector3 Middle = new(0, 0, -2);         // of the ring

    private double _sealSince = double.PositiveInfinity;

    /// <summary>Frees the princess and goes home with her. Whoever falls comes back.</summary>
    /// <returns>False when that was too much for him.</returns>
    public bool DefeatKraken(int tries = 2)
    {
        for (var end = Time + MissionPatience; !Save.KrackenWasDefeated;)
        {
            if (Time > end)
                throw new StuckException($"The kraken takes too long. {this}");
            if (Attend())
                continue;
            if (Location.Instance is not { BossZone: true })
            {
                if (tries-- == 0)
                    return false;
                EnterCave();
            }
            else
            {
                FightKraken();
            }
        }
        Expect(() => Location.Instance is { LevelName: GameSaveData.LevelName } && IsHeroThere, 60, "He does not come home with the princess.");
        return true;
    }

    private void FightKraken()
    {
        bool IsHere() => IsHeroThere && Location.Instance is { BossZone: true };
        if (LeaveSeal() is { } way)
            Steer(way);
        else if (World.FindAll<AIEnemy>().Where(foe => foe.IsAlive).MinBy(foe => Distance(foe.Transform.Position, Place)) is { } foe)
            Beat(foe, IsHere);
        else if (World.FindAll<KrakenTentacle>().Find(arm => arm.Health is { SceneObject.IsActiveInHierarchy: true, Value: > 0 }) is { } arm)
            Reach(arm.Health);
        else if (World.Find<KrakenHead>() is { Transform.Position.Z: < 3 } head && head.GetComponentInChildren<CharacterHealth>() is { } flesh)
        {
            // It lies before the middle; from the arms at the sides the pit is in the way.
            if (Distance(Place, Middle) > 3)
                WalkTo(Middle, 2, () => !IsHere() || LeaveSeal() is not null);
            else
                Reach(flesh);
        }
        else if (Distance(Place, Middle) > 1)
            Steer(new Vector2(Middle.X - Place.X, Middle.Z - Place.Z));
        else
            LetGo();
        if (IsHere())
            Tick();
    }

    private void Reach(CharacterHealth target)
    {
        var way = target.GetComponent<Collider>()!.ClosestPoint(Place) - Place;
        // The pit lies between the two sides of the ring.
        if (new Vector2(way.X, way.Z).Length() > 3)
            WalkTo(Place + way, BladeReach, () => !target.IsAlive() || !target.SceneObject.IsActiveInHierarchy || target.Value <= 0 || LeaveSeal() is not null);
        else if (new Vector2(way.X, way.Z).Length() > BladeReach)
            Steer(new Vector2(way.X, way.Z));
        else
            LetGo();
    }

    private Vector2? LeaveSeal()
    {
        if (World.FindAll<KrakenTentacleTrigger>().Find(seal => seal.Targets.Contains(Hero.Health)) is not { } seal
            || World.FindAll<KrakenTentacle>().Exists(arm => arm.Health.SceneObject.IsActiveInHierarchy))
        {
            _sealSince = double.PositiveInfinity;
            return null;
        }
        Notice(ref _sealSince);
        if (Time < _sealSince + Reaction)
            return null;
        var side = seal.Transform.Right * (Vector3.Dot(Place - seal.Transform.Position, seal.Transform.Right) < 0 ? -1 : 1);
        return new Vector2(side.X, side.Z);
    }
}
