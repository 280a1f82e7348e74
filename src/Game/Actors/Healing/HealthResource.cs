using System.Numerics;

namespace Tidemark.Game;

/// <summary>A heart on the ground. Who is well leaves it there.</summary>
public sealed class HealthResource : FakeResource
{
    public static CharacterHealth? PlayerCharacterHealth => Location.Instance?.PlayerCharacter?.Health;

    public static HealthResource Create(Vector3 position) => (HealthResource)Create(FakeResourceType.Health, position);

    public override bool IsReadyToCollect() => base.IsReadyToCollect() && PlayerCharacterHealth is { } health && !health.IsHealthFull();

    protected override void OnCollected(Transform target)
    {
        base.OnCollected(target);
        PlayerCharacterHealth?.Heal(GameSettings.Instance.HeahthResourceHealValue);
    }
}
