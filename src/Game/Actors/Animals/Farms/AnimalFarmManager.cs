using System.Numerics;

namespace Tidemark.Game;

/// <summary>Tells the animals of a level where their farms end. Without a farm of its kind an animal is at home everywhere.</summary>
public sealed class AnimalFarmManager : Singleton<AnimalFarmManager>
{
    [Authored(IsMain = true)] private List<BaseFarm> _farms = [];

    public bool IsInsideFarm(AIAnimalType type, Transform target)
    {
        if (Find(type) is not { Bounds: var area })
            return true;
        var place = target.Position;
        return place.X >= area.Min.X && place.X <= area.Max.X && place.Z >= area.Min.Z && place.Z <= area.Max.Z;
    }

    public Vector3 ClampInFarmBounds(AIAnimalType type, Vector3 point) => Find(type) is { Bounds: var area }
        ? point with { X = Math.Clamp(point.X, area.Min.X, area.Max.X), Z = Math.Clamp(point.Z, area.Min.Z, area.Max.Z) }
        : point;

    public Vector3 ClosestPointToFarm(AIAnimalType type, Transform target) => Find(type) is null ? Transform.Position : ClampInFarmBounds(type, target.Position);

    private BaseFarm? Find(AIAnimalType type) => _farms.Count > 0 ? BaseFarm.GetInstance(type) : null;
}
