using System.Globalization;

namespace Tidemark.Game;

/// <summary>A few signs and a number: what an item gives, or what all items of the hero give together.</summary>
public sealed class EquipmentSummary : Component
{
    [Authored(IsMain = true)] private List<StatType> _statsTypes = [];      // what it stands for on the hero screen
    [Authored] private List<Image> _icons = [];
    [Authored] private Text _text = null!;

    private float _previousValue;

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
    /// <param name="showChange">Whether a number rises that tells the difference.</param>
    public bool TryUpdateText(float value, bool showChange)
    {
        var change = value - _previousValue;
        _previousValue = value;
        // With the decimals that the pieces show, or the hero seems to heal less than his shield.
        if (!TryUpdateText(value.ToString("0.##", CultureInfo.CurrentCulture)))
            return false;
        if (showChange && MathF.Round(change, 2) != 0)
            ChangeFlyingCounter.Create(change, _text.Transform.Position, Transform);
        return true;
    }

    /// <inheritdoc cref="TryUpdateText(float, bool)"/>
    public bool TryUpdateText(string text)
    {
        if (!_text.SceneObject.IsActiveInHierarchy)
            return false;
        _text.Value = text;
        return true;
    }
}
