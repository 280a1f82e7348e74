using System.Numerics;

namespace Tidemark.Game.Tests;

// Caves: in through the gate, past everybody, and out behind the boss.
internal sealed partial class Player
{
    private const float GateRest = 70;                      // seconds
    private const float LongestFight = 120;
    private const float BodyWidth = 0.5f;                   // metres
    private const float Caution = 0.8f;
    private const float Wounded = 0.7f;                     // of his health; below it he rests at the fountain

    private const float StepTime = 0.25f;                   // seconds that he needs to leave the line of a shot
    private const float ShotTime = 0.4f;                    // and in which the shot flies past

    private Random _attention = new(1);
    private double _warnedSince;
    private double _aimedSince = double.PositiveInfinity;
    private double _asideUntil;
    private Vector2 _aside;

    /// <summary>Seconds until the player sees a warning that is drawn on the ground.</summary>
    public float Reaction { get; init; } = 0.3f;

    /// <summary>The share of the warnings that the player does not see at all.</summary>
    public float Overlooked { get; init; }

    /// <summary>The seed that decides which warnings he overlooks.</summary>
    public int Mood { init => _attention = new Random(value); }

    /// <summary>Does one cave. Whoever falls comes back and goes on where he was.</summary>
    public void ClearCave()
    {
        for (var (done, end) = (Save.CompletedCaveCount, Time + MissionPatience); Save.CompletedCaveCount == done || Location.Instance is not { IsIsland: true };)
        {
            if (Time > end)
                throw new StuckException($"The cave takes too long. {this}");
            if (CaveEnemySet.Instance is { } cave)
                Cross(cave);
            else if (!Attend())
                EnterCave();
        }
    }

    /// <summary>Goes through the cave in which the hero is.</summary>
    private void Cross(CaveEnemySet cave)
    {
        bool IsHere() => cave.IsAlive() && IsHeroThere && CaveEnemySet.Instance == cave;
        foreach (var button in World.FindAll<DungeonButton>())
            WalkTo(button.Transform.Position, 0.4f, () => !IsHere() || button.Pressed);
        foreach (var foe in cave.Enemies.Where(foe => foe.IsAlive() && foe.IsAlive).OrderBy(foe => foe.IsBoss).ThenBy(foe => foe.Transform.Position.Z).ToList())
        {
            if (foe.IsBoss && Hero.Health.Value < Wounded * Hero.Health.InitialValue && World.Find<HealingFountain>() is { } fountain)
            {
                WalkTo(fountain.Transform.Position, 2, () => !IsHere() || Hero.Health.IsHealthFull());
                Stand(() => !IsHere() || Hero.Health.IsHealthFull(), 4);
            }
            Beat(foe, IsHere);
            if (!IsHere())
                return;
            if (foe.IsBoss)
                Rest(BossFall.TreasureTime + 1);
        }
        // Who has beaten him before only waits for his chest.
        if (World.FindAll<BossChestResource>().Find(chest => chest.IsBossBeaten && IsClosed(chest)) is { } chest)
            Stand(() => !IsHere() || chest.GetComponent<OfferResource>()!.IsReadyToCollect(), BossFall.TreasureTime + 1);
        TakeFinds();
        if (!IsHere() || World.FindAll<CaveGate>().Find(gate => gate.IsExit) is not { } exit)
            return;
        Expect(() => exit.Trigger!.SceneObject.IsActive, 5, "The way out does not open.");
        StepBackFrom(exit.Trigger!.Transform.Position);
        WalkTo(exit.Trigger.Transform.Position, 0.1f, () => !IsHere());
    }

    private void EnterCave()
    {
        var (gate, level) = (World.Find<CaveGate>() ?? World.Find<GateToKrakenCave>() as BaseGate ?? throw new StuckException($"There is no cave here. {this}"), Location.Instance);
        Expect(() => gate.Trigger!.SceneObject.IsActive, GateRest, "The gate does not open.");
        // Who has waited in it must come again.
        StepBackFrom(gate.Trigger!.Transform.Position);
        WalkTo(gate.Trigger.Transform.Position, 0.1f, () => Location.Instance != level);
    }

    private void Beat(AIEnemy foe, Func<bool> isHere)
    {
        bool IsOver() => !isHere() || !foe.IsAlive() || !foe.IsAlive;
        bool IsNear() => Distance(foe.Transform.Position, Place) < ArmLength + foe.NavMeshAgent.Radius;
        // A bridge may take longer than the fight.
        OpenWay(foe.Transform.Position);
        for (var end = Time + LongestFight; !IsOver();)
        {
            if (Time > end)
                throw new StuckException($"The {foe.Type} is never beaten. {this}");
            if (Attend())
                continue;
            if (FindEscape() is { } way)
                Steer(way);
            else if (IsNear() || IsWarned(Caution))
                LetGo();
            else
                WalkTo(foe.Transform.Position, 0.1f, () => IsOver() || IsNear() || IsWarned(Caution));
            if (!IsOver())
                Tick();
        }
        LetGo();
    }

    /// <summary>The way off a place where a blow is about to fall; none while he stands well, or has not seen it yet.</summary>
    private Vector2? FindEscape()
    {
        if (FindWayFromShot() is { } aside)
            return aside;
        if (!IsWarned(0, out var way))
        {
            _warnedSince = double.PositiveInfinity;
            return null;
        }
        Notice(ref _warnedSince);
        return Time < _warnedSince + Reaction ? null : FindFreeWay(Vector2.Normalize(way));
    }

    /// <summary>The way back from a blow, or aside if something stands behind the hero.</summary>
    private Vector2 FindFreeWay(Vector2 back)
    {
        var aside = new Vector2(back.Y, -back.X);
        foreach (var way in new[] { back, back + aside, back - aside, aside, -aside })
        {
            if (World.Navigation.TrySample(Place + new Vector3(way.X, 0, way.Y), 0.3f, Hero.Agent.Areas, out _))
                return way;
        }
        return back;
    }

    /// <summary>The line of a shot follows him. So he steps aside when it is nearly full, and goes on until the shot is past.</summary>
    private Vector2? FindWayFromShot()
    {
        if (Time < _asideUntil)
            return _aside;
        if (!IsHeroThere || World.FindAll<EnemyAimLine>().Find(line => line.SceneObject.Find("Fill")!.GetComponent<Renderer>()!.Enabled) is not { } line)
        {
            _aimedSince = double.PositiveInfinity;
            return null;
        }
        Notice(ref _aimedSince);
        var warning = line.GetComponentInParent<BaseAttack>()?.StartAttackTime ?? 1;
        if (Time < _aimedSince + Math.Max(Reaction, warning - StepTime))
            return null;
        var side = line.Transform.Right;
        if (!World.Navigation.TrySample(Place + 2 * side, 0.4f, Hero.Agent.Areas, out _))
            side = -side;
        _asideUntil = _aimedSince + warning + ShotTime;
        return _aside = new Vector2(side.X, side.Z);
    }

    /// <summary>Sees a new warning, or overlooks it until it is too late.</summary>
    private void Notice(ref double since)
    {
        if (double.IsPositiveInfinity(since))
            since = Time + (_attention.NextSingle() < Overlooked ? 5 : 0);
    }

    private bool IsWarned(float margin) => IsWarned(margin, out _);

    /// <param name="margin">Metres around what is drawn on the ground.</param>
    private bool IsWarned(float margin, out Vector2 way)
    {
        way = -Vector2.UnitY;
        if (!IsHeroThere)
            return false;
        margin += BodyWidth;
        foreach (var mark in World.FindAll<EnemyAimCircle>().Cast<Component>().Concat(World.FindAll<Grenade>()).Concat(World.FindAll<CastAndChaseAttack>()))
        {
            // Who runs after him needs more room than who stands.
            var room = mark is CastAndChaseAttack ? margin + Caution : margin;
            if (mark.SceneObject.Find("Mark") is not { IsActiveInHierarchy: true, Transform: { Scale.X: > 0 } disc } || Distance(disc.Position, Place) > disc.Scale.X + room)
                continue;
            var off = Place - disc.Position;
            if (new Vector2(off.X, off.Z) is var flat && flat.LengthSquared() > 0.01f)
                way = flat;
            return true;
        }
        foreach (var line in World.FindAll<BaseAimLine>())
        {
            var (fill, from) = (line.SceneObject.Find("Fill")!, Place - line.Transform.Position);
            var (ahead, aside) = (Vector3.Dot(from, line.Transform.Forward), Vector3.Dot(from, line.Transform.Right));
            // Who gathers himself for a charge can be struck until he runs.
            if (line.GetComponent<EnemyAimLine>() is not null || line.GetComponentInParent<CastAndChaseAttack>() is not null || !fill.GetComponent<Renderer>()!.Enabled || ahead < 0 || MathF.Abs(aside) > margin + 0.2f)
                continue;
            var side = line.Transform.Right * (aside < 0 ? -1 : 1);
            way = new Vector2(side.X, side.Z);
            return true;
        }
        return false;
    }

    /// <param name="isDone">Whether he need not wait for another hole: he may have dug one on his way.</param>
    private void Dig(Func<bool>? isDone = null)
    {
        List<ResourceHole> FindHoles() => World.FindAll<ResourceHole>().FindAll(hole => hole is { Active: true, HoleEmitter.Health: > 0 });
        Expect(() => FindHoles().Count > 0 || isDone?.Invoke() == true, GameSettings.Instance.HoleRespawnTime + 8, "There is nothing to dig.");
        if (FindHoles().MinBy(hole => Distance(hole.Transform.Position, Place)) is not { } hole)
            return;
        WalkTo(hole.Transform.Position, 0.8f);
        Expect(() => hole.HoleEmitter.Health <= 0, 15, "The hole cannot be dug.");
        Rest(1);
    }
}
