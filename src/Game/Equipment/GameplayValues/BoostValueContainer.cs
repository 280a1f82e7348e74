namespace Tidemark.Game;

/// <summary>A fixed value with its boosts.</summary>
internal sealed class BoostValueContainer(StatType boost, float initialValue) : BaseBoostValueContainer(boost)
{
    protected override float InitialValue => initialValue;
}
