using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets a building leap up and settle in a cloud of dust, in the moment in which its site is paid.</summary>
public sealed class BuildingFanfare : Component
{
    private const float LeapTime = 0.9f;            // seconds
    private const float Squash = 0.3f;              // of its height
    private const float Swings = 2.5f;

    [Authored] private LimitedResourceReceiverBase _resourceReceiver = null!;
    [Authored] private Transform _body = null!;
    [Authored] private ParticleSystem _effect = null!;

    private Vector3 _size;

    protected override void OnCreated() => _size = _body.LocalScale;

    protected override void OnEnabled()
    {
        // One that comes with the save just stands there.
        if (_resourceReceiver.JustPurchased)
            StartRoutine(Leap());
    }

    protected override void OnDisabled() => _body.LocalScale = _size;

    private IEnumerator<Wait> Leap()
    {
        _effect.Play();
        for (var share = 0f; share < 1; share += World.Clock.DeltaTime / LeapTime)
        {
            var squash = Squash * (1 - share) * (1 - share) * MathF.Cos(share * Swings * MathF.Tau);
            _body.LocalScale = _size * new Vector3(1 + squash / 2, 1 - squash * 1.3f, 1 + squash / 2);
            yield return Wait.Frame;
        }
        _body.LocalScale = _size;
    }
}
