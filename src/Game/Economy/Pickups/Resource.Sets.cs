using System.Numerics;

namespace Tidemark.Game;

// Laying out many pickups at once.
public sealed partial class Resource
{
    private const int UsualPieces = 5;

    /// <summary>Lets goods jump out of a place, in one or several pieces.</summary>
    /// <param name="collector">Whoever has knocked the goods loose, if anybody has.</param>
    public static List<IBaseResource> CreateSet(ResourceType type, Vector3 position, int amount, ResourceBehaviourType behaviour, string placement, ResourceCollector? collector = null)
    {
        if (collector is { IsPlayer: false })
            behaviour |= ResourceBehaviourType.ByWorker;
        var pieces = collector is { IsPlayer: true } && collector.CountRoomFor(type) == 0 ? 1 : UsualPieces;
        var pickups = CreateSet(type, position, amount, behaviour, placement, Owe(type, amount, behaviour, placement), pieces);
        if (collector is { IsPlayer: true })
        {
            FeedbacksLibrary.Instance?.PlaySpawnResource(type);
        }
        else if (collector?.AudioEmitter is { } emitter)
        {
            emitter.RandomizePitch();
            FeedbacksLibrary.Instance?.PlaySpawnResource(type, emitter.Source);
        }
        return pickups;
    }

    /// <summary>Lays out goods that the save already owes the player.</summary>
    internal static void CreateSet(Debt debt, Vector3 position, int amount) =>
        CreateSet(debt.Goods, position, amount, GetBehaviour(debt), debt.From, debt, UsualPieces);

    /// <summary>Lays out goods bit by bit. The caller runs the routine.</summary>
    /// <param name="period">Seconds before each piece.</param>
    /// <param name="maxAmountToSpawn">About how many pieces the goods are split into. If it is below 2, each unit is a piece.</param>
    public static IEnumerator<Wait> CreateDistributedSet(ResourceType type, Vector3 position, int amount, ResourceBehaviourType behaviour, string placement,
        float period, int maxAmountToSpawn, Action? callback = null) =>
        Distribute(type, position, amount, behaviour, placement, period, maxAmountToSpawn, callback, Owe(type, amount, behaviour, placement));

    /// <summary>Lays out bit by bit goods that the save already owes the player.</summary>
    internal static IEnumerator<Wait> CreateDistributedSet(Debt debt, Vector3 position, int amount, float period, int maxAmountToSpawn) =>
        Distribute(debt.Goods, position, amount, GetBehaviour(debt), debt.From, period, maxAmountToSpawn, null, debt);

    private static IEnumerator<Wait> Distribute(ResourceType type, Vector3 position, int amount, ResourceBehaviourType behaviour, string placement,
        float period, int maxAmountToSpawn, Action? callback, Debt? debt)
    {
        foreach (var part in Split(amount, maxAmountToSpawn >= amount || maxAmountToSpawn < 2 ? 1 : amount / maxAmountToSpawn))
        {
            yield return Wait.Seconds(period);
            var aside = (Vector2.One + World.Current.Random.InCircle()) / 4;
            Create(type, position + new Vector3(aside, 0), part, behaviour, placement, debt);
        }
        callback?.Invoke();
    }

    private static List<IBaseResource> CreateSet(ResourceType type, Vector3 position, int amount, ResourceBehaviourType behaviour, string placement, Debt? debt, int pieces) =>
        [.. Split(amount, Math.Max(amount / pieces, 1)).Select(part => Create(type, position, part, behaviour, placement, debt))];

    private static Resource Create(ResourceType type, Vector3 position, int amount, ResourceBehaviourType behaviour, string placement, Debt? debt)
    {
        var resource = ResourceFactory.Instance.Create(type);
        resource.Initialize(position, amount, behaviour, placement);
        if (debt is not null)
            resource.StandFor(debt);
        if (behaviour.HasFlag(ResourceBehaviourType.Owed))
            resource.FollowHero();
        return resource;
    }

    private static ResourceBehaviourType GetBehaviour(Debt debt) =>
        (debt.Level.Length > 0 ? ResourceBehaviourType.DontDestroy : ResourceBehaviourType.Owed) | (debt.IsNeverWasted ? ResourceBehaviourType.DontWaste : ResourceBehaviourType.Default);

    /// <summary>Notes in the save what the player has earned, so that no crash can take it. Null if nothing has to be noted.</summary>
    private static Debt? Owe(ResourceType type, int amount, ResourceBehaviourType behaviour, string placement)
    {
        var isOwed = behaviour.HasFlag(ResourceBehaviourType.Owed) || !behaviour.HasFlag(ResourceBehaviourType.DontDestroy) && !IsCommon(type);
        if (behaviour.HasFlag(ResourceBehaviourType.Golden))
            amount *= GoldenFactor;
        // Nothing of the prologue is kept.
        return isOwed && amount > 0 && !GameSurroundings.Current.IsIntroScene ? Paymaster.Owe(type, amount, placement, behaviour.HasFlag(ResourceBehaviourType.DontWaste)) : null;
    }

    /// <summary>Whether it does no harm to lose some of these goods, as they soon grow back.</summary>
    private static bool IsCommon(ResourceType type) => GameSettings.Instance.GetGoods(type) is { ComesBackSoon: true };

    /// <summary>Splits an amount into equal parts. What is left over goes to the first part.</summary>
    private static IEnumerable<int> Split(int amount, int size)
    {
        for (var left = amount / size; left > 0; left--)
            yield return left == amount / size ? size + amount % size : size;
    }
}
