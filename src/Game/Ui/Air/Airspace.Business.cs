using System.Numerics;

namespace Tidemark.Game;

// What he is busy with follows from where he stands and what he has done just now.
public sealed partial class Airspace
{
    private const float FightReach = 3.2f;                  // metres, like the next
    private const float SightReach = 9;                     // so far the best eyes among foes see
    private const float PadReach = 1.35f;
    private const float GoalReach = 1;
    private const float BesideMost = 0.5f;                  // he is higher than what a small foe wears overhead
    private const float BeforeMost = 2.5f;
    private const float BeforeAside = 1.9f;
    private const float FightPause = 1.5f;                  // seconds, like the next
    private const float WorkPause = 1.6f;
    private const float DigTime = 4;
    private const float FoePause = 4;
    private const float StorePause = 0.5f;

    private double _foughtAt = double.NegativeInfinity;
    private double _shotAt = double.NegativeInfinity;
    private double _workedAt = double.NegativeInfinity;
    private double _dugAt = double.NegativeInfinity;
    private double _atStoreAt = double.NegativeInfinity;
    private Vector3 _foe;                                   // the way from the hero to him

    /// <summary>He is in the ring of a great enemy: that is a fight, however far apart they stand.</summary>
    public bool IsInRing { get; set; }

    /// <summary>A foe may come for him at any moment, or does already.</summary>
    public bool IsInDanger => Hero is { Health.Value: > 0 } hero && (IsInRing || FindFoe(hero.Transform.Position, SightReach) is not null);

    /// <summary>He fights, pays, digs, has an offer before him or listens to somebody: what is merely new can wait.</summary>
    public bool IsEngaged => Business is Business.Fight or Business.Pay || HasButtons || IsShooting || IsDigging || _places.Exists(static place => place is { Rank: AirRank.Speech, IsTaken: true });

    /// <summary>The side on which he has a free hand: 1 is right, -1 left.</summary>
    /// <param name="struck">What he works at.</param>
    public int FreeSide(ResourceCollector collector, BaseResourceEmitter? struck)
    {
        if (collector.IsPlayer && World.Current.Clock.Time < _foughtAt + FoePause)
            return _foe.X > 0 ? -1 : 1;
        return struck.IsAlive() && struck.Transform.Position.X > collector.Transform.Position.X ? -1 : 1;
    }

    /// <summary>How far east of the hero his nearest foe was seen last, in metres.</summary>
    public float FoeSide => _foe.X;

    /// <summary>The hero fights somebody who stands before or beside him in the picture, so that what one wears overhead would hide the other.</summary>
    public bool IsBehindFoe => Business == Business.Fight && IsBefore(_foe);

    /// <summary>Whether somebody stands close before the hero in the picture, or beside him.</summary>
    /// <param name="way">From the hero to him.</param>
    public static bool IsBefore(Vector3 way) => way.Z is < BesideMost and > -BeforeMost && MathF.Abs(way.X) < BeforeAside;

    /// <summary>He has struck a tree, a rock or a crop.</summary>
    /// <param name="isDig">Or digs, and has his find only after a while.</param>
    public void NoteBlow(bool isDig = false)
    {
        _workedAt = World.Current.Clock.Time;
        if (isDig)
            _dugAt = _workedAt;
    }

    /// <summary>He has shot at somebody, who may be far away.</summary>
    public void NoteShot() => _shotAt = World.Current.Clock.Time;

    private bool IsShooting => World.Current.Clock.Time < _shotAt + FightPause;

    /// <summary>He digs, or has not yet taken what he has found.</summary>
    private bool IsDigging => World.Current.Clock.Time < _dugAt + DigTime;

    public bool HasWorkedWithin(float seconds) => World.Current.Clock.Time < _workedAt + seconds;

    /// <summary>He stands where he gets goods or leaves them.</summary>
    public bool IsAtStore => World.Current.Clock.Time < _atStoreAt + StorePause;

    /// <summary>To be called again and again, as long as he does.</summary>
    public void NoteStore() => _atStoreAt = World.Current.Clock.Time;

    private Business FindBusiness(PlayerCharacter hero, bool isOnPad, double now)
    {
        if (FindFoe(hero.Transform.Position, FightReach) is { } foe)
            (_foughtAt, _foe) = (now, foe - hero.Transform.Position);
        if (IsInRing || now < _foughtAt + FightPause)
            return Business.Fight;
        return isOnPad ? Business.Pay : now < _workedAt + WorkPause ? Business.Work : Business.Roam;
    }

    private static Vector3? FindFoe(Vector3 hero, float reach)
    {
        var (least, found) = (reach * reach, default(Vector3?));
        var foes = Enemy.ActiveEnemies;
        for (var i = 0; i < foes.Count; i++)
        {
            var place = foes[i].Transform.Position;
            if (Distance(place, hero) >= least || foes[i].TryGetComponent<CharacterHealth>(out var health) && !health.Alive)
                continue;
            (least, found) = (Distance(place, hero), place);
        }
        return found;
    }

    /// <summary>The site that takes his payment where he stands. Prices open nowhere else, or he would stop beside it and wait.</summary>
    private LimitedResourceReceiverBase? FindNearestSite(PlayerCharacter hero, out float distance)
    {
        LimitedResourceReceiverBase? nearest = null;
        var least = float.PositiveInfinity;
        foreach (var site in _sites)
        {
            if (Distance(site.Transform.Position, hero.Transform.Position) is var far && far < least && !site.IsLocked && site.Targets.Contains(hero.ResourceCollector))
                (nearest, least) = (site, far);
        }
        distance = MathF.Sqrt(least);
        return nearest;
    }

    /// <summary>The site that the camera shows by itself: the one below the arrow, once it is there.</summary>
    private LimitedResourceReceiverBase? FindShownSite(GameplayCamera camera)
    {
        if (World.Current.Find<HintArrowFactory>()?.ActiveProducts is not [var arrow, ..])
            return null;
        // Who asks where stone is found shall see the rock, not the price beside it.
        if (camera.ShownPlace is { IsDestroyed: false } shown && shown.GetComponentInParent<BaseResourceEmitter>() is not null)
            return null;
        foreach (var site in _sites)
        {
            if (site.IsLockedByTutorial && Distance(site.Transform.Position, arrow.Goal) < GoalReach * GoalReach)
                return camera.IsInPicture(site.Transform.Position, GameplayCamera.ClearRim) ? site : null;
        }
        return null;
    }

    private static float Distance(Vector3 one, Vector3 other) => (one.X - other.X) * (one.X - other.X) + (one.Z - other.Z) * (one.Z - other.Z);
}
