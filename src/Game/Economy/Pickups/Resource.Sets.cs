using System.Numerics;

namespace Tidemark.Game;

// Many at once.
public sealed partial class Resource
{
    private const int MostSingles = 5;

    /// <summary>Lets an amount jump out of a place: up to five pieces one by one, more in about five parts.</summary>
    /// <param name="collector">Who knocked it loose; he hears it.</param>
    public static List<IBaseResource> CreateSet(ResourceType type, Vector3 position, int amount, ResourceBehaviourType behaviour, string placement, ResourceCollector? collector = null)
    {
        var pickups = new List<IBaseResource>();
        foreach (var part in Split(amount, amount > MostSingles ? amount / MostSingles : 1))
            pickups.Add(Create(type, position, part, behaviour, placement));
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

    /// <summary>Lays an amount bit by bit. The caller runs the routine.</summary>
    /// <param name="period">Seconds before each piece.</param>
    /// <param name="maxAmountToSpawn">About so many pieces; below 2, or for small amounts, each unit is one.</param>
    public static IEnumerator<Wait> CreateDistributedSet(ResourceType type, Vector3 position, int amount, ResourceBehaviourType behaviour, string placement,
        float period, int maxAmountToSpawn, Action? callback = null)
    {
        foreach (var part in Split(amount, maxAmountToSpawn >= amount || maxAmountToSpawn < 2 ? 1 : amount / maxAmountToSpawn))
        {
            yield return Wait.Seconds(period);
            var aside = (Vector2.One + World.Current.Random.InCircle()) / 4;
            Create(type, position + new Vector3(aside, 0), part, behaviour, placement);
        }
        callback?.Invoke();
    }

    /// <summary>Equal parts; the first one also takes what is left over.</summary>
    private static IEnumerable<int> Split(int amount, int size)
    {
        for (var left = amount / size; left > 0; left--)
            yield return left == amount / size ? size + amount % size : size;
    }
}
