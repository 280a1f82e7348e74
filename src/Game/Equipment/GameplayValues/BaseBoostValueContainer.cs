namespace Tidemark.Game;

/// <summary>A value that equipment and monuments raise.</summary>
internal abstract class BaseBoostValueContainer(StatType boost) : BaseValueContainer
{
    /// <summary>Without any boost.</summary>
    protected abstract float InitialValue { get; }

    public override void Initialize()
    {
        Save.UnsubscribeBoostRecalculationEvent(boost, Update);
        Save.SubscribeBoostRecalculationEvent(boost, Update);
        Update();
    }

    protected void Update() => Value = Save.ApplyBoostStats(boost, InitialValue);
}
