namespace Tidemark.Game;

/// <summary>A place where the hero hands in animals. It keeps checking what he carries, because he may catch an animal while he stands there.</summary>
public abstract class BaseAnimalReceiver : BehaviourTrigger<PlayerCharacterAnimalThreat>
{
    private const float Interval = 0.2f;                    // seconds between two checks

    [Authored] private MessageHandler _request = null!;     // tells the hero which animal the place wants
    [Authored] private MessageHandler _refusal = null!;     // tells the hero that the place has no room

    private Routine? _receiving;
    private bool _isUnderstood;
    private bool _hasRefused;

    protected abstract bool HasRoom { get; }

    /// <summary>Takes the animals that the hero carries, as far as there is room.</summary>
    protected abstract void Receive(PlayerCharacterAnimalThreat player);

    protected override void OnBeginInteraction(PlayerCharacterAnimalThreat target)
    {
        if (_receiving is not { IsRunning: true })
            _receiving = StartRoutine(ReceiveRoutine(target));
    }

    protected override void OnEndInteraction(PlayerCharacterAnimalThreat target)
    {
        if (Targets.Count == 0)
            _receiving?.Stop();
    }

    private IEnumerator<Wait> ReceiveRoutine(PlayerCharacterAnimalThreat player)
    {
        for (var waited = 0f; ; waited = player.SpeedFactor > 0 ? 0 : waited + Interval)
        {
            _isUnderstood |= player.GetCoughtAnimals.Count > 0;
            Receive(player);
            if (waited > Intent.Waiting)
                Explain();
            yield return Wait.Seconds(Interval);
        }
    }

    private void Explain()
    {
        if (HasRoom ? _isUnderstood : _hasRefused)
            return;
        if (HasRoom)
            _isUnderstood = true;
        else
            _hasRefused = true;
        (HasRoom ? _request : _refusal).ShowMassage();
    }
}
