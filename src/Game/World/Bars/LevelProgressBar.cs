namespace Tidemark.Game;

/// <summary>Shows the experience of all islands together, and a crown for subscribers.</summary>
public sealed class LevelProgressBar : ExperienceBar
{
    private const float JoyTime = 1.3f;                     // seconds
    private const float HeadlineTime = 1.1f;                // seconds

    [Authored] private SceneObject? _crown;

    protected override int SavedXP => Save.XP;

    public void UpdateCrown() => _crown?.SetActive(GameSurroundings.Current.HasAnySubscription);

    protected override int LevelFor(int xp) => GameSettings.Instance.GetLevelForXP(xp);
    protected override int XPFor(int level) => GameSettings.Instance.GetXPForLevel(level);

    protected override void Celebrate(int level)
    {
        Moments.Current.Begin(MomentRank.Built, JoyTime);
        Moments.AnnounceKey("level_reached_key", HeadlineTime, level);
        Location.Instance?.PlayerCharacter?.CelebrateLevel();
    }

    protected override void Listen(bool isOn)
    {
        if (isOn)
            Save.XPUpdated += OnXPUpdated;
        else
            Save.XPUpdated -= OnXPUpdated;
    }

    protected override void DeferredOnEnable()
    {
        base.DeferredOnEnable();
        SubscriptionHandler.Instance?.SubscriptionHandlerInitialized += UpdateCrown;
        SubscriptionHandler.Instance?.SubscriptionStateChanged += OnSubscriptionStateChanged;
        UpdateCrown();
    }

    protected override void DeferredOnDisable()
    {
        base.DeferredOnDisable();
        SubscriptionHandler.Instance?.SubscriptionHandlerInitialized -= UpdateCrown;
        SubscriptionHandler.Instance?.SubscriptionStateChanged -= OnSubscriptionStateChanged;
    }

    private void OnSubscriptionStateChanged(SubscriptionHandler handler, bool isActive) => UpdateCrown();
}
