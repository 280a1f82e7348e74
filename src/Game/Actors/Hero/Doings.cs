using System.Numerics;

namespace Tidemark.Game;

/// <summary>What the hero is busy with.</summary>
public sealed class Doings
{
    private const float FightReach = 3.2f;                  // metres; the hero fights a foe who is so near
    private const float SightReach = 9;                     // metres; from farther away no foe sees the hero
    private const float PadReach = 1.35f;                   // metres; a hero so near to the middle of a site stands on it
    private const float MostBehind = 0.5f;                  // metres; IsBefore is true for a foe up to this far north of the hero
    private const float MostBefore = 2.5f;                  // metres; IsBefore is true for a foe up to this far south of the hero
    private const float MostAside = 1.9f;                   // metres; IsBefore is true for a foe up to this far east or west of the hero
    private const float FightPause = 1.5f;                  // seconds from the last sign of a fight until it is over
    private const float WorkPause = 1.6f;                   // seconds from the hero's last blow to the end of his work
    private const float DigTime = 4;                        // seconds after a cut of the spade; by then the hero has his find
    private const float FoePause = 4;                       // FreeSide still avoids the foe for this many seconds after a fight
    private const float StorePause = 0.5f;                  // seconds from the last NoteStore until the hero counts as away from a store

    private long _tick = -1;
    private double _foughtAt = double.NegativeInfinity;
    private double _shotAt = double.NegativeInfinity;
    private double _workedAt = double.NegativeInfinity;
    private double _dugAt = double.NegativeInfinity;
    private double _atStoreAt = double.NegativeInfinity;
    private Vector3 _foe;                                   // the way from the hero to his foe

    public static Doings Current
    {
        get
        {
            var doings = World.Current.State<Doings>();
            doings.LookAround();
            return doings;
        }
    }

    /// <summary>The hero; null while no level is loaded, or while he is switched off.</summary>
    public PlayerCharacter? Hero { get; private set; }

    public Business Business { get; private set; } = Business.Roam;

    /// <summary>
    /// Of the unlocked building sites whose ground the hero touches, the one to which his task leads, or else the nearest. It takes his goods first.
    /// Null while he fights or works.
    /// </summary>
    public LimitedResourceReceiverBase? Site { get; private set; }

    /// <summary>Whether the site takes the hero's goods, or is about to.</summary>
    public bool IsPaying => Site is { } site && site.IsPaidBy(Hero!.ResourceCollector);

    /// <summary>The sites whose price stands on a <see cref="LivelyCard"/>, which adds and removes them.</summary>
    public List<LimitedResourceReceiverBase> Sites { get; } = [];

    /// <summary>Whether the hero fights a great enemy, see <see cref="EnemyBattleTrigger"/>.</summary>
    public bool IsInRing { get; set; }

    /// <summary>Whether a foe attacks the hero, or may do so at any moment.</summary>
    public bool IsInDanger => Hero is { Health.Value: > 0 } hero && (IsInRing || FindFoe(hero.Transform.Position, SightReach) is not null);

    /// <summary>Whether the hero fights or is on a building site, or has shot or dug in the last few seconds.</summary>
    public bool IsAbsorbed => Business is Business.Fight or Business.Pay || World.Current.Clock.Time < Math.Max(_shotAt + FightPause, _dugAt + DigTime);

    /// <summary>The side of the collector where a <see cref="CollectResourceCounter"/> is least in the way: 1 is right, -1 left.</summary>
    /// <param name="struck">What the collector works at.</param>
    public int FreeSide(ResourceCollector collector, BaseResourceEmitter? struck)
    {
        if (collector.IsPlayer && World.Current.Clock.Time < _foughtAt + FoePause)
            return _foe.X > 0 ? -1 : 1;
        return struck.IsAlive() && struck.Transform.Position.X > collector.Transform.Position.X ? -1 : 1;
    }

    /// <summary>How far east of the hero his last foe stood, in metres.</summary>
    public float FoeSide => _foe.X;

    /// <summary>Whether the hero and his foe are so close in the picture that a bar over one would hide the other.</summary>
    public bool IsBehindFoe => World.Current.Clock.Time < _foughtAt + FightPause && IsBefore(_foe);

    /// <summary>Whether somebody stands close before the hero in the picture, or beside him.</summary>
    /// <param name="way">The way from the hero to that character.</param>
    public static bool IsBefore(Vector3 way) => way.Z is < MostBehind and > -MostBefore && MathF.Abs(way.X) < MostAside;

    /// <summary>To be called when the hero strikes something that gives goods, such as a tree.</summary>
    /// <param name="isDig">The hero digs, and has his find only after a while.</param>
    public void NoteBlow(bool isDig = false)
    {
        _workedAt = World.Current.Clock.Time;
        if (isDig)
            _dugAt = _workedAt;
    }

    public void NoteShot() => _shotAt = World.Current.Clock.Time;

    public bool HasWorkedWithin(float seconds) => World.Current.Clock.Time < _workedAt + seconds;

    /// <summary>Whether the hero is at a place where he gets or leaves goods.</summary>
    public bool IsAtStore => World.Current.Clock.Time < _atStoreAt + StorePause;

    /// <summary>To be called again and again, as long as the hero is at a place where he gets or leaves goods.</summary>
    public void NoteStore() => _atStoreAt = World.Current.Clock.Time;

    /// <summary>Runs once a tick, when something first asks for the hero's doings.</summary>
    private void LookAround()
    {
        var clock = World.Current.Clock;
        if (_tick == clock.Frame)
            return;
        _tick = clock.Frame;
        Hero = Location.Instance?.PlayerCharacter is { IsDestroyed: false, SceneObject.IsActiveInHierarchy: true } hero ? hero : null;
        (Business, Site) = (Business.Roam, null);
        if (Hero is null)
            return;
        var site = FindSite(Hero, out var distance);
        Business = FindBusiness(Hero, distance < PadReach, clock.Time);
        Site = Business is Business.Roam or Business.Pay ? site : null;
    }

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

    private LimitedResourceReceiverBase? FindSite(PlayerCharacter hero, out float distance)
    {
        var (found, least, isLed) = (default(LimitedResourceReceiverBase), float.PositiveInfinity, false);
        foreach (var site in Sites)
        {
            if (site.IsLocked || !site.Targets.Contains(hero.ResourceCollector))
                continue;
            var (far, isGoal) = (Distance(site.Transform.Position, hero.Transform.Position), Guide.IsGoal(site));
            if (isGoal == isLed ? far < least : isGoal)
                (found, least, isLed) = (site, far, isGoal);
        }
        distance = MathF.Sqrt(least);
        return found;
    }

    private static float Distance(Vector3 one, Vector3 other) => (one.X - other.X) * (one.X - other.X) + (one.Z - other.Z) * (one.Z - other.Z);
}
