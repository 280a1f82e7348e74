using System.Numerics;

namespace Tidemark.Game;

/// <summary>A heart that heals the hero. It stays hidden while he is at full health, or the player would try to take it.</summary>
public sealed class HealthResource : FakeResource
{
    private const float ShowTime = 0.2f;            // seconds

    private float _size;

    public static CharacterHealth? PlayerCharacterHealth => Location.Instance?.PlayerCharacter?.Health;

    public static HealthResource Create(Vector3 position) => (HealthResource)Create(FakeResourceType.Health, position);

    private static bool IsNeeded => PlayerCharacterHealth is { } health && !health.IsHealthFull();

    public override bool IsReadyToCollect() => base.IsReadyToCollect() && IsNeeded;

    protected override void Initialize(Vector3 position, ResourceBehaviourType behaviour, string placement)
    {
        base.Initialize(position, behaviour, placement);
        Grow(IsNeeded ? 1 : 0);
    }

    protected override void OnUpdate()
    {
        var size = IsNeeded || WasCollected ? 1 : 0;
        if (_size != size)
            Grow(Numbers.MoveTowards(_size, size, World.Clock.DeltaTime / ShowTime));
    }

    protected override void OnCollected(Transform target)
    {
        base.OnCollected(target);
        PlayerCharacterHealth?.Heal(GameSettings.Instance.HeahthResourceHealValue);
    }

    private void Grow(float size)
    {
        _size = size;
        MeshRoot.LocalScale = new Vector3(size);
    }
}
