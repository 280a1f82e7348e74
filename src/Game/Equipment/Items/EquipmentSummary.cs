using System.Globalization;

namespace Tidemark.Game;

/// <summary>A few signs and a number: what an item gives, or what all items of the hero give together.</summary>
public sealed class EquipmentSummary : Component
{
    private const float Rounding = 1.5f;                    // by so much the hero's whole numbers may differ from those of his pieces

    [Authored(IsMain = true)] private List<StatType> _statsTypes = [];      // what it stands for on the hero screen
    [Authored] private List<Image> _icons = [];
    [Authored] private Text _text = null!;

    private float _previousValue;
    private float _previousWorn;

    public IReadOnlyList<StatType> StatsTypes => _statsTypes;

    /// <param name="types">None or an empty list hides everything.</param>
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
            // A chance stands back behind what else the piece gives.
            var isShown = i < types.Count && (types.Count == 1 || types[i] != StatType.AttackCriticalChance);
            _icons[i].SceneObject.SetActive(isShown);
            if (isShown)
                _icons[i].Sprite = GameSettings.Instance.GetBoostIconSmall(types[i]);
        }
    }

    /// <returns>Whether the number is seen at all.</returns>
    /// <param name="value">The new value.</param>
    /// <param name="worn">What the pieces that he wears say that they give of it.</param>
    /// <param name="showChange">Whether a number rises that tells the difference, the same as on the piece.</param>
    public bool TryUpdateText(float value, float worn, bool showChange)
    {
        var (change, promised) = (value - _previousValue, worn - _previousWorn);
        (_previousValue, _previousWorn) = (value, worn);
        if (MathF.Abs(change - promised) < Rounding)
            change = promised;
        // With the decimals that the pieces show, or the hero seems to heal less than his shield.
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
