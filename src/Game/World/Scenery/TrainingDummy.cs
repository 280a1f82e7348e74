namespace Tidemark.Game;

/// <summary>Takes blows like a foe and never falls, but only from who stands before it and has nothing else to do.</summary>
public sealed class TrainingDummy : BehaviourTrigger<PlayerCharacter>
{
    private const float Strength = 1e6f;            // more than any blow takes; it is back at once

    [Authored] private CharacterHealth _target = null!;     // what his weapon sees, while it is on
    [Authored] private Transform _body = null!;
    [Authored] private AudioClip? _rattle;

    protected override void OnCreated()
    {
        _target.SetParameters(Strength, Strength);
        _target.Struck += OnStruck;
    }

    // Nobody shoots at it from his work, lays an animal down for it, or turns his back to a foe.
    protected override void OnUpdate() =>
        _target.SceneObject.SetActive(Targets.Count > 0 && Doings.Current.Business == Business.Roam && !GameSaveData.Current.IsHoldingAnimal);

    private void OnStruck(DamageSource? attacker)
    {
        FeedbacksLibrary.PlaySound(_rattle);
        if (attacker.IsAlive())
            Leaning.Sway(_body, attacker.Transform.Position);
    }
}
