using System.Globalization;

namespace Tidemark.Game;

/// <summary>An amount of something, which bursts out of its source as many pickups.</summary>
public abstract class ScatteredReward(Sprite? icon, ResourceType type, int amount) : IReward
{
    private const float LongestPeriod = 0.03f;          // seconds from one pickup to the next
    private const float ShortestPeriod = 0.01f;
    private const float ArrivalTime = 1.5f;             // seconds that the last pickup takes to the hero
    private const int FewestPickups = 5;
    private const int MostPickups = 40;

    public Sprite? Sprite => icon;
    public virtual string Text => Amount.ToString(CultureInfo.InvariantCulture);
    public int Amount => amount;
    public ResourceType ResourceType => type;

    protected virtual ResourceBehaviourType Behaviour => ResourceBehaviourType.Owed | ResourceBehaviourType.DontWaste;

    public void Give(Transform rewardSource, string rewardPlacement) => Scatter(type, rewardSource.Position, amount, Behaviour, rewardPlacement);

    /// <summary>Lets an amount burst out. Chooses how many pickups there are, and how fast they come.</summary>
    /// <inheritdoc cref="Scatter(ResourceType, System.Numerics.Vector3, int, ResourceBehaviourType, string, float, int, Action)"/>
    internal static void Scatter(ResourceType type, System.Numerics.Vector3 position, int amount, ResourceBehaviourType behaviour, string placement, Action? callback = null)
    {
        var period = amount < 20 ? LongestPeriod : Math.Clamp(LongestPeriod / (amount / 20), ShortestPeriod, LongestPeriod);
        var pickups = (int)Math.Clamp(amount / 1.5f, FewestPickups, MostPickups);
        Scatter(type, position, amount, behaviour, placement, period, pickups, callback);
    }

    /// <summary>Lets an amount burst out, even if its source disappears meanwhile.</summary>
    /// <inheritdoc cref="Resource.CreateDistributedSet(ResourceType, System.Numerics.Vector3, int, ResourceBehaviourType, string, float, int, Action)"/>
    internal static void Scatter(
        ResourceType type, System.Numerics.Vector3 position, int amount, ResourceBehaviourType behaviour, string placement, float period, int maxAmountToSpawn, Action? callback = null)
    {
        if (GameSession.Instance is { } session)
        {
            session.StartRoutine(Resource.CreateDistributedSet(type, position, amount, behaviour, placement, period, maxAmountToSpawn, callback));
            Moments.Current.Fly(Math.Min(amount, maxAmountToSpawn) * period + ArrivalTime);
        }
        else
        {
            Log.Error($"{amount} {type} of '{placement}' cannot be given: there is no level to drop them in.");
        }
    }
}
