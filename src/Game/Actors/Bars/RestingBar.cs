namespace Tidemark.Game;

/// <summary>Lets a health bar fade while it is full, since it has nothing to tell then. The first scratch brings it back.</summary>
public sealed class RestingBar : Component
{
    private const float Patience = 2;               // seconds, like the next
    private const float FadeTime = 0.3f;

    private HealthBar _bar = null!;
    private Group _group = null!;
    private float _fullTime;

    protected override void OnCreated() => (_bar, _group) = (GetComponent<HealthBar>()!, GetComponent<Group>()!);
    protected override void OnEnabled() => _fullTime = 0;

    protected override void OnUpdate()
    {
        _fullTime = _bar.Value < 1 ? 0 : _fullTime + World.Clock.DeltaTime;
        _group.Alpha = 1 - Numbers.Share(Patience, Patience + FadeTime, _fullTime);
    }
}
