using System.Numerics;

namespace Tidemark.Game;

/// <summary>Tells the animals of a level where their farm ends.</summary>
public sealed class AnimalFarmManager : Singleton<AnimalFarmManager>
{
    private const float Edge = 0.5f;                // metres; an animal so near to its farm still counts as inside

    [Authored(IsMain = true)] private List<BaseFarm> _farms = [];

    public bool IsInsideFarm(AIAnimalType type, Transform target)
    {
        var place = target.Position;
        return Vector3.DistanceSquared(place, ClampInFarmBounds(type, place)) <= Edge * Edge;
    }

    public Vector3 ClampInFarmBounds(AIAnimalType type, Vector3 point) => Find(type) is { Bounds: var area }
        ? point with { X = Math.Clamp(point.X, area.Min.X, area.Max.X), Z = Math.Clamp(point.Z, area.Min.Z, area.Max.Z) }
        : point;

    public Vector3 ClosestPointToFarm(AIAnimalType type, Transform target) => Find(type) is null ? Transform.Position : ClampInFarmBounds(type, target.Position);

    private BaseFarm? Find(AIAnimalType type) => _farms.Count > 0 ? BaseFarm.GetInstance(type) : null;
}
