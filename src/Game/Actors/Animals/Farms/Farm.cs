using System.Numerics;

namespace Tidemark.Game;

/// <summary>A farm whose animals come once everything on it is built.</summary>
public sealed class Farm : BaseFarm
{
    [Authored] private List<LimitedResourceReceiver> _dependantRecievers = [];

    private bool _spawnedOnStart;

    private bool IsBuilt => _dependantRecievers.TrueForAll(static site => site.IsFull);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        foreach (var site in _dependantRecievers)
            site.Full += SpawnFirst;
        SpawnFirst();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        StopWaiting();
    }

    protected override void UpdateAnimalsCount(AIAnimalType type, int count)
    {
        if (type != Type)
            return;
        for (var missing = count - Spawned; missing > 0; missing--)
        {
            // Animals appear not too near to the fence.
            var (middle, size) = (Bounds.Center, Bounds.Size / 2);
            var place = middle + new Vector3(World.Random.Range(-0.5f, 0.5f) * size.X, 0, World.Random.Range(-0.5f, 0.5f) * size.Z);
            AIFarmAnimal.Create(type, place with { Y = 0 }, Quaternion.Identity).TryGrow(_spawnedOnStart);
            Spawned++;
        }
    }

    private void SpawnFirst()
    {
        if (!IsBuilt)
            return;
        StopWaiting();
        UpdateAnimalsCount(Type, Save.GetAnimalCount(Type));
        _spawnedOnStart = true;
    }

    private void StopWaiting()
    {
        foreach (var site in _dependantRecievers)
            site.Full -= SpawnFirst;
    }
}
