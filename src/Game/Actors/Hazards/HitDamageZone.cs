namespace Tidemark.Game;

/// <summary>An area that deals single blows; a <see cref="DamageZone"/> hurts continuously.</summary>
public sealed class HitDamageZone : BaseDamageZone
{
    [Authored] private float _damage = 10;
    [Authored] private bool _active;

    public override float Damage { get => _damage; set => _damage = value; }

    public void Activate(bool value)
    {
        if (_active == value)
            return;
        _active = value;
        if (value)
            DamageAll();
    }

    public void DamageAll()
    {
        if (PlaysFeedback && Targets.Count > 0)
            FeedbacksLibrary.Instance?.TrapHit.Play();
        HurtAll(_damage);
    }

    protected override void OnBeginInteraction(CharacterHealth target)
    {
        if (!_active)
            return;
        if (PlaysFeedback)
            FeedbacksLibrary.Instance?.TrapHit.Play();
        Hurt(target, _damage);
    }
}
