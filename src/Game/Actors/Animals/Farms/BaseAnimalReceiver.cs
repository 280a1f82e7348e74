namespace Tidemark.Game;

/// <summary>A place where the hero hands in animals. It asks again and again, as he may catch one, or make room, while he stands there.</summary>
public abstract class BaseAnimalReceiver : BehaviourTrigger<PlayerCharacterAnimalThreat>
{
    private const float Interval = 0.2f;                    // seconds between two tries

    private Routine? _receiving;

    /// <summary>Takes what he has and there is room for.</summary>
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
        while (true)
        {
            Receive(player);
            yield return Wait.Seconds(Interval);
        }
    }
}
