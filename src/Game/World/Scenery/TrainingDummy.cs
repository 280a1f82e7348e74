namespace Tidemark.Game;

/// <summary>A dummy that the hero can strike like a foe, and that never falls.</summary>
public sealed class TrainingDummy : BehaviourTrigger<PlayerCharacter>
{
    private const float Strength = 1e6f;            // more health than any blow takes

    [Authored] private CharacterHealth _target = null!;     // what the hero's weapon aims at
    [Authored] private Transform _body = null!;
    [Authored] private AudioClip? _rattle;

    protected override void OnCreated()
    {
        _target.SetParameters(Strength, Strength);
        _target.Struck += OnStruck;
    }

    // The dummy is no target while the hero works, pays, fights or carries an animal: he must not interrupt that to strike it.
    protected override void OnUpdate() =>
        _target.SceneObject.SetActive(Targets.Count > 0 && Doings.Current.Business == Business.Roam && !GameSaveData.Current.IsHoldingAnimal);

    private void OnStruck(DamageSource? attacker)
    {
        FeedbacksLibrary.PlaySound(_rattle);
        if (attacker.IsAlive())
            Leaning.Sway(_body, attacker.Transform.Position);
    }
}
