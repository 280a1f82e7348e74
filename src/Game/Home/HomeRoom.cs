namespace Tidemark.Game;

/// <summary>A room of the home.</summary>
public sealed class HomeRoom : BehaviourTrigger<PlayerCharacter>
{
    [Authored] private BoxCollider _collider = null!;

    public Bounds Bounds => _collider.Bounds;

    protected override void OnBeginInteraction(PlayerCharacter target) => HomeRoomSet.Instance?.CurrentRoom = this;
}
