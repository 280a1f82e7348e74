using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets farm animals, and animals with a <see cref="Stroller"/>, hop near a place where there is something to celebrate.</summary>
public static class HopsOfJoy
{
    private const float Range = 16;                 // metres; only animals nearer to the place than this hop
    private const float Height = 0.5f;
    private const float Time = 0.16f;               // seconds up, and as many down
    private const float Stagger = 0.11f;            // seconds from one animal to the next, so that they do not all hop in step
    private const int Hops = 3;

    public static void Begin(Vector3 place)
    {
        var world = World.Current;
        var number = 0;
        foreach (var animal in world.FindAll<Stroller>().Concat<Component>(world.FindAll<AIFarmAnimal>()))
        {
            if (Vector3.Distance(animal.Transform.Position, place) < Range && animal.GetComponentInChildren<Animator>() is { } body)
                Hop(body.Transform, Stagger * (number++ % 4));
        }
    }

    private static void Hop(Transform body, float delay)
    {
        var (ground, top) = (body.LocalPosition, body.LocalPosition + Vector3.UnitY * Height);
        var hops = body.World.Tweens.Sequence().AppendInterval(delay);
        for (var i = 0; i < Hops; i++)
            hops.Append(body.LocalMoveTo(top, Time).SetEase(Ease.OutQuad)).Append(body.LocalMoveTo(ground, Time).SetEase(Ease.InQuad));
        hops.SetTarget(body);
    }
}
