namespace Tidemark.Game;

/// <summary>The large bar of a boss, at its fixed place on the HUD.</summary>
public sealed class UIHealthBar : BaseHealthBar
{
    [Authored] private TrailingFill _health = null!;

    public override float Value { get => _health.Value; set => _health.Value = value; }

    /// <summary>This bar shows no armour.</summary>
    public override float ArmorValue { get; set; }

    public override void Jump(float value) => _health.Jump(value);
}
