namespace Tidemark.Game;

/// <summary>Where the hero stands when he comes to a level for the first time.</summary>
public sealed class PlayerCharacterSpawnPoint : BehaviourTrigger<PlayerCharacter>
{
    [Authored] private bool _fixedPosition;             // he stands here every time
    [Authored] private Transform? _arrivalPoint;
    [Authored] private bool _savePositionInZone;        // who was here comes back here

    public bool FixedPosition => _fixedPosition;

    /// <summary>Where the sea leaves him when the story begins.</summary>
    public Transform? ArrivalPoint => _arrivalPoint;

    protected override bool IsValid(PlayerCharacter target) => _savePositionInZone;
    protected override void OnBeginInteraction(PlayerCharacter target) => GameSaveData.Current.SetCurrentPosition(Transform.Position);
}
