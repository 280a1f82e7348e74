using System.Numerics;

namespace Tidemark.Game;

/// <summary>The place at a site where the hero's payment lands, in dust or with a splash.</summary>
public sealed class GoodsLanding : Component
{
    [Authored] private LimitedResourceReceiverBase _resourceReceiver = null!;
    [Authored] private ParticleSystem _effect = null!;
    [Authored] private float _reach = 5;            // metres from the pad at most, so that the player sees the goods come down

    protected override void OnCreated()
    {
        var pad = _resourceReceiver.Transform.Position with { Y = Transform.Position.Y };
        if (Vector3.Distance(pad, Transform.Position) > _reach)
            Transform.Position = pad + Vectors.Direction(Transform.Position - pad) * _reach;
    }

    protected override void OnEnabled() => _resourceReceiver.ResourceViewReceived += OnLanded;

    protected override void OnDisabled() => _resourceReceiver.ResourceViewReceived -= OnLanded;

    private void OnLanded(ResourceType type) => _effect.Play();
}
