using System.Globalization;

namespace Tidemark.Game;

/// <summary>Icons and a number: what an item gives, or how strong or healthy the hero is.</summary>
public sealed class EquipmentSummary : Component
{
    private const float MaxRoundingError = 1.5f;            // the numbers on equipment are rounded, so they may differ from the hero's real values by up to this

    [Authored(IsMain = true)] private List<StatType> _statsTypes = [];      // on the hero screen, what the number stands for
    [Authored] private List<Image> _icons = [];
    [Authored] private Text _text = null!;

    private float _previousValue;
    private float _previousWorn;

    public IReadOnlyList<StatType> StatsTypes => _statsTypes;

    public void Initialize(IReadOnlyList<StatType>? types)
    {
        if (types is null or [StatType.None])
            types = [];
        _text.SceneObject.SetActive(types switch
        {
            [var only] => only is StatType.HealthBonus or StatType.HealthRestoreBonus or StatType.AttackPowerBonus or StatType.BagBonus or StatType.AttackCriticalChance,
            [_, _] => types.Contains(StatType.AttackCriticalChance),
            _ => false,
        });
        for (var i = 0; i < _icons.Count; i++)
        {
            // The chance of a critical hit is shown only if the piece gives nothing else.
            var isShown = i < types.Count && (types.Count == 1 || types[i] != StatType.AttackCriticalChance);
            _icons[i].SceneObject.SetActive(isShown);
            if (isShown)
                _icons[i].Sprite = GameSettings.Instance.GetBoostIconSmall(types[i]);
        }
    }

    /// <returns>Whether the number is seen at all.</returns>
    /// <param name="worn">The sum of the numbers that are written on the worn pieces.</param>
    /// <param name="showChange">Whether a flying number tells by how much the value has changed.</param>
    public bool TryUpdateText(float value, float worn, bool showChange)
    {
        var (change, promised) = (value - _previousValue, worn - _previousWorn);
        (_previousValue, _previousWorn) = (value, worn);
        if (MathF.Abs(change - promised) < MaxRoundingError)
            change = promised;
        // The number keeps its decimals. If it were rounded, the hero's healing could look smaller than what his shield alone gives.
        if (!TryUpdateText(value.ToString("0.##", CultureInfo.CurrentCulture)))
            return false;
        if (showChange && MathF.Round(change, 2) != 0)
            ChangeFlyingCounter.Create(change, _text.Transform.Position, Transform);
        return true;
    }

    /// <inheritdoc cref="TryUpdateText(float, float, bool)"/>
    public bool TryUpdateText(string text)
    {
        if (!_text.SceneObject.IsActiveInHierarchy)
            return false;
        _text.Value = text;
        return true;
    }
}
