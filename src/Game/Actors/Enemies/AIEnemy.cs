using System.Numerics;

namespace Tidemark.Game;

/// <summary>A creature that fights the hero.</summary>
public sealed partial class AIEnemy : AICharacter<AIEnemy, AIEnemyType>, IEnemy, ITriggerTarget
{
    [Authored] private CharacterHealthTriggerTarget _visibleEnemyTriggerTarget = null!;
    [Authored] private BaseCharacterAttack _attack = null!;
    [Authored] private CharacterHealthTrigger _warningTrigger = null!;      // the area in which the enemy notices opponents, also behind walls
    [Authored] private CharacterHealthTrigger _attackTrigger = null!;       // the area in which the enemy can strike opponents
    [Authored] private AIAnimalThreatTrigger? _threatTrigger;
    [Authored] private bool _isBoss;
    [Authored] private AISuperAttack? _superAttackBehavior;
    [Authored] private RandomObjectSelector? _skinSelector;
    [Authored] private bool _skipSpawnDeath;
    [Authored] private AIEnemyDropBase? _drop;
    [Authored] private bool _showHealthBarOnInitialize = true;
    [Authored] private float? _ownHealth;                                   // if null, the health of the enemy's kind

    private EnemyDescriptor? _descriptor;
    private bool _disableDrop;
    private bool _isFallen;                                                 // this object is now the enemy's dead body

    public event Action<ITriggerTarget>? Disabled;

    public CharacterHealthTriggerTarget VisibleEnemyTriggerTarget => _visibleEnemyTriggerTarget;
    public BaseCharacterAttack Attack => _attack;
    public bool IsBoss => _isBoss;
    public bool IsAlive => SceneObject.IsActiveInHierarchy && Health is { Value: > 0 };

    /// <summary>How far away the enemy notices opponents, in metres.</summary>
    public float Sight => _descriptor?.TriggerRadius ?? 0;

    /// <summary>Whether the enemy guards a zone of an island.</summary>
    public bool IslandBattleZone { get; set; }

    /// <summary>Whether the enemy walks back to its place after a chase.</summary>
    public bool HasIdleState { get; set; } = true;

    /// <summary>Whether the enemy has met an opponent yet.</summary>
    public bool Triggered { get; private set; }

    /// <param name="disableDrop">The enemy leaves no goods behind.</param>
    /// <param name="ownHealth">Null for the usual health of the enemy's kind.</param>
    public static AIEnemy Create(AIEnemyType type, Vector3 position, Quaternion rotation, bool disableDrop, float? ownHealth = null)
    {
        var enemy = AIEnemyFactory.Instance.Create(type);
        enemy._ownHealth = ownHealth;
        if (enemy._isFallen)
            enemy.SetWorking(true);
        enemy.Initialize(position, rotation);
        enemy._disableDrop = disableDrop;
        return enemy;
    }

    public override void Initialize(Vector3 position, Quaternion rotation)
    {
        base.Initialize(position, rotation);
        _threatPoints.Clear();
        Triggered = false;
        _descriptor = GameSettings.Instance.GetEnemyDescriptor(Type);
        if (_descriptor is null)
        {
            Log.Error($"The settings do not know the enemy {Type}.");
            return;
        }
        _attack.SetParameters(_descriptor.GetDamage(), _descriptor.StartAttackTime, _descriptor.AttackPeriod);
        _attackTrigger.SetRadius(_descriptor.AttackRadius);
        _warningTrigger.SetRadius(_descriptor.TriggerRadius);
        _threatTrigger?.SetRadius(_descriptor.TriggerRadius);
        Health?.SetParameters(_ownHealth ?? _descriptor.GetHealth(), _descriptor.GetHealthRestore());
        if (_showHealthBarOnInitialize)
            Health?.ShowHealthBar();
        SetSpeed(_descriptor.Speed);
    }

    // An enemy walks through chests, or a hero beside a chest would be out of reach.
    protected override bool IsCareful => false;

    // An enemy keeps its look when the pool hands it out again.
    protected override void OnCreated()
    {
        base.OnCreated();
        _skinSelector?.Initialize();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Disabled?.Invoke(this);
    }
}
