using System.Numerics;

namespace Tidemark.Game;

/// <summary>A settler, a child or the princess, who strolls about.</summary>
public sealed class AINPC : AIPerson<AINPC, AINPCType>
{
    private const float WallDistance = 2.5f;                // metres from the walls of a room
    private const float Distance = 1;                       // metres of room that a person leaves between himself and the hero

    private static readonly MinMax Pause = new(3, 9);       // seconds

    [Authored] private float _areaRadius = 10;

    private Vector3 _initialPosition;

    public static AINPC Create(AINPCType type, Vector3 position)
    {
        var person = AINPCFactory.Instance.Create(type);
        person.Initialize(position);
        return person;
    }

    public void Initialize(Vector3 position)
    {
        position = BesideHero.FindPlace(position, NavMeshAgent.Radius, NavMeshAgent.Areas);
        Transform.Position = position;
        NavMeshAgent.Warp(position);
        _initialPosition = position;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _initialPosition = Transform.Position;
    }

    protected override IEnumerator<Wait> BehaviourRoutine()
    {
        while (true)
        {
            var way = World.Random.InSphere() with { Y = 0 };
            if (Type == AINPCType.Princess && HomeRoomSet.Instance is { } home)
            {
                while (home.CurrentRoom is null)
                    yield return Wait.Frame;
                yield return Wait.For(MoveTowards(FindPlace(home.CurrentRoom.Bounds, way)));
            }
            else
            {
                var (middle, radius) = Type == AINPCType.Princess && World.Find<Festivity>() is { } feast ? (feast.Transform.Position, feast.Radius) : (_initialPosition, _areaRadius);
                yield return Wait.For(MoveTowards(KeepOffHero(middle + way * radius)));
                // The hero may have stood in the way, so that the person has stopped too close to him.
                yield return Wait.For(MoveTowards(KeepOffHero(Transform.Position)));
            }
            yield return Wait.Seconds(World.Random.Range(Pause));
        }
    }

    private Vector3 KeepOffHero(Vector3 place) => BesideHero.FindPlace(place, Distance, NavMeshAgent.Areas);

    private static Vector3 FindPlace(Bounds room, Vector3 way)
    {
        var reach = room.Size / 2 - new Vector3(WallDistance);
        return Vector3.Clamp(room.Center + new Vector3(reach.X * way.X, 0, reach.Z * way.Z), room.Min, room.Max);
    }
}
