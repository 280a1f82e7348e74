using System.Numerics;

namespace Tidemark.Game;

/// <summary>Plays all effects whose names begin with "Fx" side by side, to look at them.</summary>
public sealed class EffectsLawn : Component
{
    private const int Columns = 7;
    private const float Distance = 7;           // metres

    protected override void OnCreated()
    {
        var names = World.Content.Names<ParticleEffect>().Where(name => name.StartsWith("Fx", StringComparison.Ordinal)).Order(StringComparer.Ordinal).ToArray();
        for (var i = 0; i < names.Length; i++)
        {
            var place = World.CreateObject(names[i], Transform);
            place.Transform.LocalPosition = new Vector3(i % Columns - (Columns - 1) / 2f, 0, names.Length / Columns / 2f - i / Columns) * Distance + new Vector3(0, 0.8f, 0);
            place.AddComponent<ParticleSystem>(system => system.Effect = World.Content.Find<ParticleEffect>(names[i]));
        }
    }
}
