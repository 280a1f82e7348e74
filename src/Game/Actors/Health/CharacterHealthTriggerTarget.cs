using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lists the characters that an attack can reach, or that an enemy sees.</summary>
public class CharacterHealthTriggerTarget : BehaviourTriggerTarget<CharacterHealth>
{
    private const float Touching = 0.01f;           // metres; an eye that is closer than this to a target counts as inside it

    [Authored(Names = typeof(FighterNames))] private string _enemyMask = "";      // the ids of the sides that are targets, in one text

    /// <summary>The targets in reach, also behind walls.</summary>
    public List<CharacterHealth> Targets { get; } = [];

    /// <summary>The targets that nothing hides, and that can be hurt now.</summary>
    public List<CharacterHealth> VisibleTargets => Targets.FindAll(IsVisible);

    public override bool IsValidTarget(CharacterHealth target) => _enemyMask.Contains(target.Id, StringComparison.Ordinal);

    public override void OnBeginInteraction(CharacterHealth target)
    {
        if (Targets.Contains(target))
            return;
        Targets.Add(target);
        OnTargetAdded(target);
    }

    public override void OnEndInteraction(CharacterHealth target)
    {
        if (Targets.Remove(target) && Targets.Count == 0)
            NoTargets();
    }

    protected override void OnEnabled() => Targets.Clear();

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Targets.Clear();
    }

    protected virtual void OnTargetAdded(CharacterHealth target) { }
    protected virtual void NoTargets() { }

    protected bool IsVisible(CharacterHealth target)
    {
        if (!target.IsAlive() || target.IsUnwatched)
            return false;
        // A ray that starts inside a target does not hit it. So a target is also visible if the eye is inside it.
        var eye = Transform.Position + Vector3.UnitY;
        return Helpers.IsVisible(Transform, target)
            || target.GetComponent<Collider>() is { } body && Vector3.DistanceSquared(body.ClosestPoint(eye), eye) < Touching * Touching;
    }
}
