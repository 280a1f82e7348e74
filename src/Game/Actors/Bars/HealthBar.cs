using System.Numerics;

namespace Tidemark.Game;

/// <summary>
/// The bar of a character, an animal or a fish. It floats over the head; only the hero's bar lies at his feet.
/// When a foe stands close in front of the hero, their bars would hide them. The hero's bar then moves over his head, and the foe's bar to the foe's feet.
/// </summary>
public sealed class HealthBar : BaseHealthBar
{
    private const float Overhead = 2.7f;                // metres over the hero's feet, where his bar goes in a close fight
    private const float Underfoot = 0.95f;              // metres before a foe's feet, where its bar goes in a close fight
    private const float ChangeSpeed = 5;                // a bar moves between its two places in a fifth of a second
    private const float Rest = 1;                       // seconds that a bar stays in its new place before it may move back
    private const float HudGap = 20;                    // units; a bar fades when it comes this near to the HUD, but the hero's bar stays
    private const float Patience = 4;                   // seconds; the hero's bar stays this long once he is healthy and safe, and a hunted animal's bar after a hit

    [Authored] private TrailingFill _health = null!;
    [Authored] private TrailingFill? _armor;
    [Authored] private Text? _levelValue;
    [Authored] private SceneObject? _level;             // the badge around the number of the level
    [Authored] private Vector3 _offset;                 // metres from the target

    private readonly AirPlace _air = new(AirRank.Sign);     // not passed to Airspace.Add, so that nothing has to give way to the bar

    private GameSaveData? _save;
    private Box _box = null!;
    private Group _group = null!;
    private bool _isChanged;
    private float _change;                              // 0 in the bar's usual place, 1 in the place that it takes in a close fight
    private float _rested;
    private double _neededAt;                           // when the hero was last wounded or in danger, or a hunted animal was last hit

    public override float Value
    {
        get => _health.Value;
        set
        {
            if (value < _health.Value)
                _neededAt = World.Clock.Time;
            _health.Value = value;
        }
    }

    public override float ArmorValue
    {
        get => _armor?.Value ?? 0;
        set
        {
            _armor?.Value = value;
            _armor?.SceneObject.SetActive(value > 0);
        }
    }

    public override void Jump(float value) => _health.Jump(value);

    protected override void Init(Transform target, float value)
    {
        base.Init(target, value);
        (_isChanged, _change, _rested) = (false, 0, Rest);
        // The bar stays invisible until it has found its place.
        (_group.Alpha, _neededAt) = (0, double.NegativeInfinity);
        _level?.SetActive(Type is HealthBarType.Player or HealthBarType.Enemy);
        Transform.SiblingIndex = 0;                     // behind the other health bars
    }

    protected override void OnCreated() => (_box, _group) = (GetComponent<Box>()!, GetComponent<Group>()!);

    protected override void OnEnabled()
    {
        if (Type == HealthBarType.Player)
        {
            _save = GameSaveData.Current;
            _save.PlayerXPUpdated += OnPlayerXPUpdated;
            ShowLevel(_save.PlayerXPLevel);
        }
        else if (Type == HealthBarType.Enemy)
        {
            ShowLevel(GameSaveData.Current.EnemyLevelIndex + 1);
        }
    }

    protected override void OnDisabled()
    {
        _save?.PlayerXPUpdated -= OnPlayerXPUpdated;
        _save = null;
    }

    protected override void OnLateUpdate()
    {
        if (Target is not { IsDestroyed: false, SceneObject.IsActiveInHierarchy: true })
            return;
        Helpers.PlaceWorldToRectPoint(Transform, FindPlace(Target.Position));
        var isSeen = Type switch
        {
            HealthBarType.Player => HeroNeedsBar(),
            // An animal's bar fades where it would cover a price or another text.
            HealthBarType.AnimalBlue => !IsBesideHud() && Airspace.Current.HasRoom(_air, besideHero: true),
            HealthBarType.AnimalRed => WasJustNeeded && !IsBesideHud() && Airspace.Current.HasRoom(_air, besideHero: true),
            _ => !IsBesideHud(),
        };
        _group.Alpha = Fading.Next(_group.Alpha, isSeen);
    }

    private bool WasJustNeeded => World.Clock.Time < _neededAt + Patience;

    private bool HeroNeedsBar()
    {
        if (Value < 1 || Doings.Current.IsInDanger)
            _neededAt = World.Clock.Time;
        return WasJustNeeded;
    }

    private bool IsBesideHud()
    {
        _air.Follow(_box, _box.Rect.Size + new Vector2(2 * HudGap));
        return HudPatch.AnyCovers(_air.Room);
    }

    private Vector3 FindPlace(Vector3 target)
    {
        var place = target + _offset;
        if (Type is not (HealthBarType.Player or HealthBarType.Enemy) || Airspace.Current.Hero is not { } hero)
            return place;
        var ground = hero.Transform.Position;
        var isHeroes = Type == HealthBarType.Player;
        _rested += World.Clock.DeltaTime;
        if (_rested >= Rest && (isHeroes ? Doings.Current.IsBehindFoe : Doings.IsBefore(target - ground)) != _isChanged)
            (_isChanged, _rested) = (!_isChanged, 0);
        _change = Math.Clamp(_change + (_isChanged ? ChangeSpeed : -ChangeSpeed) * World.Clock.DeltaTime, 0, 1);
        var other = isHeroes ? target + Overhead * Vector3.UnitY : target with { Y = ground.Y } - Underfoot * Vector3.UnitZ;
        return Vector3.Lerp(place, other, _change);
    }

    private void OnPlayerXPUpdated(int xp, int previousLevel, int level, Vector3? source) => ShowLevel(level);
    private void ShowLevel(int level) => _levelValue?.Value = level.ToString();
}
