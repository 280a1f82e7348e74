using System.Numerics;

namespace Tidemark.Game;

/// <summary>A bar that goes along over somebody's head, with his level.</summary>
public sealed class HealthBar : BaseHealthBar
{
    [Authored] private TrailingFill _health = null!;
    [Authored] private TrailingFill? _armor;
    [Authored] private Text? _levelValue;
    [Authored] private SceneObject? _level;             // around the number
    [Authored] private Vector3 _offset;                 // metres from the target

    private GameSaveData? _save;

    public override float Value { get => _health.Value; set => _health.Value = value; }

    public override float ArmorValue
    {
        get => _armor?.Value ?? 0;
        set
        {
            _armor?.Value = value;
            _armor?.SceneObject.SetActive(value > 0);
        }
    }

    protected override void Init(Transform target)
    {
        base.Init(target);
        _health.Jump(1);
        _level?.SetActive(Type is HealthBarType.Player or HealthBarType.Enemy);
        // Out of sight until it knows its place, and below all other widgets.
        Transform.LocalPosition = new Vector3(World.Platform.Window.Size.X, 0, 0);
        Transform.SiblingIndex = 0;
    }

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
        if (Target is { IsDestroyed: false, SceneObject.IsActiveInHierarchy: true })
            Helpers.PlaceWorldToRectPoint(Transform, Target.Position + _offset);
    }

    private void OnPlayerXPUpdated(int xp, int previousLevel, int level, Vector3? source) => ShowLevel(level);
    private void ShowLevel(int level) => _levelValue?.Value = level.ToString();
}
