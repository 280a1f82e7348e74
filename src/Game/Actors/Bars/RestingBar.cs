using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets a health bar shrink while it is full, since it has little to tell then. The first scratch brings it back.</summary>
public sealed class RestingBar : Component
{
    private const float Patience = 2;               // seconds, like the next
    private const float ShrinkTime = 0.3f;
    private const float RestingSize = 0.55f;

    private HealthBar _bar = null!;
    private float _fullTime;

    protected override void OnCreated() => _bar = GetComponent<HealthBar>()!;
    protected override void OnEnabled() => _fullTime = 0;

    protected override void OnUpdate()
    {
        _fullTime = _bar.Value < 1 ? 0 : _fullTime + World.Clock.DeltaTime;
        Transform.LocalScale = new Vector3(float.Lerp(1, RestingSize, Numbers.Share(Patience, Patience + ShrinkTime, _fullTime)));
    }
}
