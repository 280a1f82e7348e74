namespace Tidemark.Game;

/// <summary>Something that is said when the hero comes to a place, such as why the sand there hurts him.</summary>
public sealed class PlaceRemark : BehaviourTrigger<PlayerCharacter>
{
    [Authored] private MessageHandler _message = null!;
    [Authored] private bool _isOnce;                        // said only once on each visit of the level

    [Authored] private SceneObject? _while;                 // said only while this object is there
    [Authored] private bool _orWhenFull;                    // also said without that object, if nothing more fits into the backpack
    [Authored] private bool _isForWaiting;                  // only said to a hero who stays, not to one who runs past

    private bool _isQuiet;

    private bool IsTrue => _while is not { IsActive: false } || _orWhenFull && GameSaveData.Current.IsStorageFull(ResourceStorage.PlayerStorageName);

    protected override void OnBeginInteraction(PlayerCharacter target)
    {
        if (IsTrue && !_isForWaiting)
            Speak();
        else
            StartRoutine(SpeakToWaiting(target));
    }

    private IEnumerator<Wait> SpeakToWaiting(PlayerCharacter visitor)
    {
        // If the remark becomes true while the hero is here, he hears it when he next walks and stops.
        if (!IsTrue)
        {
            yield return Wait.Until(() => !Targets.Contains(visitor) || IsTrue && Joystick.IsBusy);
            yield return Wait.Until(() => !Targets.Contains(visitor) || !Joystick.IsBusy);
        }
        yield return Wait.Until(() => !Targets.Contains(visitor) || visitor.ResourceCollector.StandingOnPlace);
        if (Targets.Contains(visitor))
            Speak();
    }

    private void Speak()
    {
        if (_isQuiet || !IsTrue)
            return;
        _isQuiet = true;
        _message.ShowMassage(() => _isQuiet = _isOnce, () => Targets.Count > 0);
    }
}
