using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets grenades appear around the target, one after another.</summary>
public sealed class StaticGrenadeSet : BaseProjectile
{
    private const int Count = 5;
    private const float Period = 0.25f;                         // seconds

    private static readonly MinMax Distance = new(2, 6);        // metres in a random direction, also upwards. So a grenade may appear closer than 2 metres to the target.

    protected override void Initialize(CharacterHealth attacker, CharacterHealth target, Vector3 position, Vector3 direction, float damage, bool critical)
    {
        base.Initialize(attacker, target, position, direction, damage, critical);
        StartRoutine(SpawnRoutine(target));
    }

    private IEnumerator<Wait> SpawnRoutine(CharacterHealth target)
    {
        for (var i = 0; i < Count && Attacker.IsAlive() && target.IsAlive(); i++)
        {
            if (i > 0)
                yield return Wait.Seconds(Period);
            var place = target.Transform.Position + World.Random.OnSphere() * World.Random.Range(Distance);
            Create(BulletType.StaticGrenade, Attacker, target, place with { Y = Attacker.Transform.Position.Y }, Vector3.Zero, Damage, IsCritical);
        }
        Destroy();
    }
}
