namespace Tidemark.Game;

/// <summary>A value that equipment and monuments raise.</summary>
internal abstract class BaseBoostValueContainer(StatType boost) : BaseValueContainer
{
    /// <summary>The value without any boost.</summary>
    protected abstract float InitialValue { get; }

    /// <summary>Whether equipment and monuments raise the value yet.</summary>
    protected virtual bool IsBoosted => true;

    public override void Initialize()
    {
        Save.UnsubscribeBoostRecalculationEvent(boost, Update);
        Save.SubscribeBoostRecalculationEvent(boost, Update);
        Update();
    }

    protected void Update() => Value = IsBoosted ? Save.ApplyBoostStats(boost, InitialValue) : InitialValue;
}
