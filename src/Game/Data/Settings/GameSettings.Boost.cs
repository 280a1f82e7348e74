using System.Globalization;

namespace Tidemark.Game;

public sealed partial class GameSettings
{
    /// <summary>What an item or a monument adds to a value such as the hero's health.</summary>
    public sealed class Boost
    {
        private const float Exactness = 0.001f;
        private const float WholeFrom = 100;            // from this number on, players read no decimals

        [Authored] private StatType _boostType;
        [Authored] private float _valueToAdd;
        [Authored] private float _valueToMul = 1;

        public Boost() { }

        public Boost(StatType stat) => _boostType = stat;

        public StatType Stat { get => _boostType; set => _boostType = value; }
        public bool IsMultiplier => _valueToMul > 1;

        public float GetBonusValue(ItemRarity rarity = ItemRarity.Common, int level = 1) => _valueToAdd * GetScale(rarity, level);
        public float GetBonusValue(EquipmentItem item) => GetBonusValue(item.Rarity, item.Level);

        /// <summary>What the boost adds to the factor 1, such as 0.2 for 20% more.</summary>
        public float GetMultiplier(ItemRarity rarity = ItemRarity.Common, int level = 1) => Math.Max(0, _valueToMul - 1) * GetScale(rarity, level);
        public float GetMultiplier(EquipmentItem item) => GetMultiplier(item.Rarity, item.Level);

        public void AddBonusValue(float value) => _valueToAdd += value;
        public void AddMultiplier(float value) => _valueToMul += value;

        public Boost Clone() => (Boost)MemberwiseClone();

        /// <summary>For debugging. Players read <see cref="ToRoundedString"/>.</summary>
        public string ToString(ItemRarity rarity, int level) =>
            IsMultiplier ? FormatValue(GetMultiplier(rarity, level) * 100) + "%" : FormatValue(GetBonusValue(rarity, level));

        public override string ToString() => ToString(ItemRarity.Common, 1);

        public string ToRoundedString(ItemRarity rarity = ItemRarity.Common, int level = 1) =>
            GetShownValue(rarity, level).ToString("0.##", CultureInfo.CurrentCulture) + (IsMultiplier ? "%" : "");

        /// <summary>The number that players read.</summary>
        public float GetShownValue(ItemRarity rarity = ItemRarity.Common, int level = 1)
        {
            var value = IsMultiplier ? GetMultiplier(rarity, level) * 100 : GetBonusValue(rarity, level);
            if (value >= WholeFrom || !IsMultiplier && _boostType == StatType.PlayerBagBonus)
                return MathF.Floor(value + Exactness);
            // Leaves out the bonus that even the first level adds, or the text would promise 50.5% instead of 50%.
            if (level == 1)
                value /= 1 + Instance.ItemLevelBoost;
            return MathF.Round(value, Instance.GetBoostTypeDescriptor(_boostType) is { FloatFormat: true } ? 2 : 1);
        }

        /// <summary>Whole numbers without decimals, others with one.</summary>
        public static string FormatValue(float value, CultureInfo? culture = null)
        {
            var isWhole = MathF.Abs(value - MathF.Truncate(value)) <= 1e-6f * Math.Max(1, MathF.Abs(value));
            return value.ToString(isWhole ? "F0" : "F1", culture ?? CultureInfo.CurrentCulture);
        }

        private static float GetScale(ItemRarity rarity, int level) => Instance.GetItemRarityBoost(rarity) * (Instance.ItemLevelBoost * level + 1);
    }
}
