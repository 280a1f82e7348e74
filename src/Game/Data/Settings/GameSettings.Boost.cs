using System.Globalization;

namespace Tidemark.Game;

public sealed partial class GameSettings
{
    /// <summary>A change of one of the hero's values. It grows with the rarity and level of the item that gives it.</summary>
    public sealed class Boost
    {
        private const float Exactness = 0.001f;

        [Authored] private StatType _boostType;
        [Authored] private float _valueToAdd;
        [Authored] private float _valueToMul = 1;

        public Boost() { }

        public Boost(StatType stat) => _boostType = stat;

        public StatType Stat { get => _boostType; set => _boostType = value; }
        public bool IsMultiplier => _valueToMul > 1;

        public float GetBonusValue(ItemRarity rarity = ItemRarity.Common, int level = 1) => _valueToAdd * GetScale(rarity, level);
        public float GetBonusValue(EquipmentItem item) => GetBonusValue(item.Rarity, item.Level);

        /// <summary>What is added to the factor of 1.</summary>
        public float GetMultiplier(ItemRarity rarity = ItemRarity.Common, int level = 1) => Math.Max(0, _valueToMul - 1) * GetScale(rarity, level);
        public float GetMultiplier(EquipmentItem item) => GetMultiplier(item.Rarity, item.Level);

        public void AddBonusValue(float value) => _valueToAdd += value;
        public void AddMultiplier(float value) => _valueToMul += value;

        public Boost Clone() => (Boost)MemberwiseClone();

        /// <summary>The text that players read, such as "12", "0.5" or "20%".</summary>
        public string ToString(ItemRarity rarity, int level) =>
            IsMultiplier ? FormatValue(GetMultiplier(rarity, level) * 100) + "%" : FormatValue(GetBonusValue(rarity, level));

        public override string ToString() => ToString(ItemRarity.Common, 1);

        /// <summary>
        /// The same rounded as its stat is shown, since an item's level leaves odd fractions: "50%" for 50.5%, and never more than it gives.
        /// Above the first level it keeps as many decimals as that needs to show, or a higher level would seem to give nothing.
        /// </summary>
        public string ToRoundedString(ItemRarity rarity = ItemRarity.Common, int level = 1)
        {
            var decimals = (IsMultiplier && level > 1) || Instance.GetBoostTypeDescriptor(_boostType) is { FloatFormat: true } ? 1 : 0;
            while (level > 1 && decimals < 2 && Round(rarity, level, decimals) == Round(rarity, 1, decimals))
                decimals++;
            return Round(rarity, level, decimals).ToString("0.##", CultureInfo.CurrentCulture) + (IsMultiplier ? "%" : "");
        }

        /// <summary>Whole numbers without decimals, others with one.</summary>
        public static string FormatValue(float value, CultureInfo? culture = null)
        {
            var isWhole = MathF.Abs(value - MathF.Truncate(value)) <= 1e-6f * Math.Max(1, MathF.Abs(value));
            return value.ToString(isWhole ? "F0" : "F1", culture ?? CultureInfo.CurrentCulture);
        }

        private float Round(ItemRarity rarity, int level, int decimals)
        {
            var value = IsMultiplier ? GetMultiplier(rarity, level) * 100 : GetBonusValue(rarity, level);
            return decimals > 0 ? MathF.Round(value, decimals) : MathF.Floor(value + Exactness);
        }

        private static float GetScale(ItemRarity rarity, int level) => Instance.GetItemRarityBoost(rarity) * (Instance.ItemLevelBoost * level + 1);
    }
}
