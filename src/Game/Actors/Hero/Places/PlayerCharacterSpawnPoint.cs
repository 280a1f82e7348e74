namespace Tidemark.Game;

/// <summary>A place where the hero appears when he comes to a level.</summary>
public sealed class PlayerCharacterSpawnPoint : BehaviourTrigger<PlayerCharacter>
{
    [Authored] private bool _fixedPosition;             // the hero starts here on every visit, not only on the first
    [Authored] private Transform? _arrivalPoint;
    [Authored] private bool _savePositionInZone;        // when the hero comes by, the save notes that his next visit begins here

    public bool FixedPosition => _fixedPosition;

    /// <summary>Where the hero lies on the beach after the prologue.</summary>
    public Transform? ArrivalPoint => _arrivalPoint;

    protected override bool IsValid(PlayerCharacter target) => _savePositionInZone;
    protected override void OnBeginInteraction(PlayerCharacter target) => GameSaveData.Current.SetCurrentPosition(Transform.Position);
}
