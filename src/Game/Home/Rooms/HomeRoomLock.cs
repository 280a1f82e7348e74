namespace Tidemark.Game;

/// <summary>Hangs at a gate whose room is not for sale yet, and says which one is.</summary>
public sealed class HomeRoomLock : BehaviourTrigger<PlayerCharacter>
{
    [Authored] private MessageHandler _message = null!;

    private bool _isSpeaking;

    protected override void OnBeginInteraction(PlayerCharacter target)
    {
        if (_isSpeaking)
            return;
        _isSpeaking = true;
        _message.ShowMassage(() => _isSpeaking = false);
    }
}
