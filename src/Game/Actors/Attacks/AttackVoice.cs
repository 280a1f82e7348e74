namespace Tidemark.Game;

/// <summary>Lets a creature be heard when it takes a swing, and again when it strikes.</summary>
public sealed class AttackVoice : CharacterAttackFeedback
{
    [Authored] private AudioSource _source = null!;
    [Authored] private AudioClip? _warning;
    [Authored] private AudioClip? _blow;

    public override void BeginAttack() => _source.PlayOnce(_warning);
    public override void Attack() => _source.PlayOnce(_blow);
}
