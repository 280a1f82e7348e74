namespace Tidemark.Game;

/// <summary>Knows what stands in the way of a piece of furniture.</summary>
public sealed class InteriorObjectTrigger : BehaviourTrigger<InteriorObject>
{
    private InteriorObject Piece => field ??= GetComponent<InteriorObject>()!;

    public bool HasCollisions => Targets.Count > 0;

    protected override bool IsValid(InteriorObject target) => target != Piece && !target.IsCarpet && !Piece.IsCarpet;
    protected override void OnBeginInteraction(InteriorObject target) => Piece.UpdateCollisions(Piece.IsRefused);
    protected override void OnEndInteraction(InteriorObject target) => Piece.UpdateCollisions(Piece.IsRefused);
}
