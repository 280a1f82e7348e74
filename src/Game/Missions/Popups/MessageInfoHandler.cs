namespace Tidemark.Game;

/// <summary>Explains something to the player with a popup, mostly while the hero is in its area.</summary>
public class MessageInfoHandler : ResourceCollectorTrigger
{
    private const float ToldTime = 2.5f;                // seconds for which a popup says why no goods are taken
    private const float IconSize = 0.7f;
    private const float Patience = 8;                   // seconds for which a popup with news may wait; later nobody would know what it is about

    [Authored] private Transform? _anchor;              // where the popup hovers; null for the head of the hero
    [Authored] private bool _autoHideEnabled;
    [Authored] private float _autoHideTime = 1;         // seconds

    private MessageInfo? _message;
    private Routine? _reading;
    private ResourceCollector? _told;                   // the hero, once a popup has said why nothing is taken from him

    public bool IsTelling => _message is not null;

    /// <summary>What the popup says if the caller gives nothing else.</summary>
    protected virtual MessageInfoData MessageInfoData => new();

    /// <summary>Shows a popup, unless one is there already or this object is switched off.</summary>
    public virtual void ShowMessage(MessageInfoType type, MessageInfoData? data = null) => Show(type, data, _autoHideEnabled ? _autoHideTime : null);

    public void HideMessage()
    {
        if (_message is not { } message)
            return;
        _message = null;
        StopRoutine(_reading);
        if (message.IsAlive())
            message.HideAndDestroy();
    }

    /// <summary>Tells the player once why his goods are not taken here, and not again until he has left.</summary>
    /// <param name="patience">Seconds of rest after which the goods are taken after all; null if never.</param>
    protected void TellWhatIsKept(ResourceCollector giver, ResourceType kept, float? patience)
    {
        if (giver == _told || IsTelling || giver.IsGathering || giver.IsFighting || giver.RestTime <= Intent.Waiting || !Visit.IsOn(giver, this))
            return;
        _told = giver;
        // If the goods are kept for the next task, the popup asks the player to claim his reward first. Until then he cannot see that task.
        var isUnknown = Needs.Of(kept).Unannounced > 0;
        patience = isUnknown ? null : patience;
        Show(MessageInfoType.Base, new MessageInfoData
        {
            DescriptionKey = isUnknown ? "claim_first_key" : patience is not null ? "kept_unless_insisting_key" : "kept_for_task_key",
            Icon = GameSettings.Instance.GetResourceIcon(kept),
            IconScale = IconSize,
            Progress = patience is { } seconds ? () => giver.RestTime / seconds : null,
        }, patience is null ? ToldTime : null);
        if (patience is { } end)
            _reading = StartRoutine(HideWhenTaken(giver, end));
    }

    /// <summary>Called when the player has read a popup that closes by itself.</summary>
    protected virtual void OnRead() { }

    /// <param name="time">Seconds after which the popup closes by itself; null for a popup that stays until <see cref="HideMessage"/>.</param>
    private void Show(MessageInfoType type, MessageInfoData? data, float? time)
    {
        if (_message is not null || !SceneObject.IsActiveInHierarchy)
            return;
        data ??= MessageInfoData;
        _message = MessageInfo.Create(type, _anchor, data);
        if (time is { } seconds)
            _reading = StartRoutine(HideWhenRead(seconds, data.IsAboutPlace ? float.PositiveInfinity : Patience));
    }

    /// <summary>Hides the popup when the player has seen it for long enough, or when it has waited too long for its turn.</summary>
    private IEnumerator<Wait> HideWhenRead(float time, float patience)
    {
        // A player who gets something in a window reads about it when the window closes.
        yield return Wait.Until(() => !World.Clock.IsPaused);
        var (waited, isRead) = (0f, false);
        while (_message is { } message && message.SeenTime < time && waited < patience && !(isRead && message.IsWaiting))
        {
            yield return Wait.Frame;
            waited += message.IsWaiting || World.Clock.IsPaused ? World.Clock.UnscaledDeltaTime : 0;
            if (isRead || !message.IsRead && message.SeenTime < time)
                continue;
            isRead = true;
            OnRead();
        }
        HideMessage();
    }

    private IEnumerator<Wait> HideWhenTaken(ResourceCollector giver, float patience)
    {
        yield return Wait.Until(() => giver.RestTime > patience || !Visit.IsOn(giver, this));
        HideMessage();
        // If the hero has only stepped aside, he is warned again when he comes back.
        if (giver.RestTime <= patience)
            _told = null;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _told = null;
        HideMessage();
    }

    protected override void OnBeginInteraction(ResourceCollector target) => ShowMessage(MessageInfoType.Base);

    protected override void OnEndInteraction(ResourceCollector target)
    {
        if (target == _told)
            _told = null;
        HideMessage();
    }
}
