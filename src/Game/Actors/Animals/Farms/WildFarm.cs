using System.Numerics;

namespace Tidemark.Game;

/// <summary>A meadow on which animals live from the start; bought ones join them.</summary>
public sealed class WildFarm : BaseFarm
{
    [Authored] private Transform? _newAnimapSpawnPoint;         // where bought animals arrive

    private int _additionalCount;
    private bool _newAnimapSpawned;

    protected override void OnStarted()
    {
        _additionalCount = Save.GetAnimalCount(Type);
        StartRoutine(KeepAnimals());
    }

    protected override void UpdateAnimalsCount(AIAnimalType type, int count)
    {
        if (type != Type)
            return;
        _newAnimapSpawned = true;
        _additionalCount = count;
    }

    private IEnumerator<Wait> KeepAnimals()
    {
        while (true)
        {
            var points = AnimalPoint.GetInstances(Type);
            if (Spawned < points.Count + _additionalCount * Math.Min(1, points.Count))
                Add(points);
            yield return Wait.Frame;
        }
    }

    private void Add(IReadOnlyList<AnimalPoint> points)
    {
        var place = (_newAnimapSpawned ? _newAnimapSpawnPoint : null) ?? points.GetRandom().Transform;
        if (CellUnlockVfx.IsUnderway(place.Position))
            return;
        var animal = AIFarmAnimal.Create(Type, place.Position, Quaternion.Identity);
        animal.TryGrow(growResourceOnStart: true);
        Spawned++;
        if (_newAnimapSpawned)
            CustomVfx.Create(CustomVfxType.FxFirePoof, animal.Transform.Position);
        _newAnimapSpawned = false;
    }
}
