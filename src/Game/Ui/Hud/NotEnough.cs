namespace Tidemark.Game;

/// <summary>Tells the player why something does not work, or shows him the way to what he lacks.</summary>
public static class NotEnough
{
    private const string Source = "not_enough";
    private const float MessageTime = 0.8f;

    /// <summary>The nearest place that buys goods; null if this island has none.</summary>
    public static Transform? Market => Nearest.Of(World.Current.FindAll<ResourceConverter>())?.Transform;

    private static bool IsStoreOpen =>
        GameSaveData.Instance is { IsStoreAvailable: true } && GameSettings.Instance.IapSettings.IapStoreAvailable && ZephkitApp.purchasesEnabled && Entrance is not null;

    private static IStoreEntrance? Entrance => World.Current.Find<IStoreEntrance>();

    public static void Money()
    {
        if (IsStoreOpen)
            Entrance!.ShowStore(Source, StoreScreen.SnappingResource.Coins);
        else
            Refuse("not_enough_money_key");
    }

    public static void Resources() => Refuse("not_enough_resources_key");

    /// <summary>Helps a player whose backpack is full: he can sell goods, or throw some away.</summary>
    public static void Room()
    {
        if (Market is { } market)
            LookAt(market, null);
        else
            GameSession.Instance?.ShowInventory();
    }

    /// <summary>Says why something does not work.</summary>
    public static void Refuse(string key)
    {
        SoundFennelger.Instance?.PlaySfx(AudioLibrary.Instance.Refusal);
        AlertsService.Instance.ShowMessage("", key, MessageTime);
    }

    /// <summary>Tells the player that something opens later, for example the next island. Unlike <see cref="Refuse"/>, this does not block touches.</summary>
    public static void Locked(string key)
    {
        SoundFennelger.Instance?.PlaySfx(AudioLibrary.Instance.Refusal);
        AlertsService.Instance.ShowHint("", key, MessageTime);
    }

    /// <inheritdoc cref="ShowAdvancedHint"/>
    public static void Gems(Action<bool>? callback = null) => ShowAdvancedHint(ResourceType.Gold, callback, showStore: true);

    /// <inheritdoc cref="ShowAdvancedHint"/>
    public static void Scrolls(Action<bool>? callback = null) => ShowAdvancedHint(ResourceType.Scroll, callback, showStore: true);

    /// <inheritdoc cref="ShowAdvancedHint"/>
    public static void Maps(Action<bool>? callback = null) => ShowAdvancedHint(ResourceType.Map, callback, showStore: false);

    /// <param name="callback">Gets true if the store opens, or if the camera flies to a place that has the resource.</param>
    /// <param name="showStore">Whether the store has the resource.</param>
    public static void ShowAdvancedHint(ResourceType resource, Action<bool>? callback, bool showStore)
    {
        if (UIScreenLayout.IsOpen<ResourcesHintScreen>())
            return;
        var isInStore = showStore && IsStoreOpen && GameSaveData.Instance!.IsDungeonStoreResourceAvailable;
        ResourcesHintScreen.Show(new ResourcesHintScreen.Input(resource, isInStore), result => Follow(result?.HintResult, resource, callback));
    }

    private static void Follow(ResourcesHintScreen.HintResult? choice, ResourceType resource, Action<bool>? callback)
    {
        switch (choice)
        {
            case ResourcesHintScreen.HintResult.ShowStore:
                callback?.Invoke(true);
                Entrance?.ShowStore(Source, resource switch
                {
                    ResourceType.Gold => StoreScreen.SnappingResource.Gems,
                    ResourceType.Scroll => StoreScreen.SnappingResource.Scrolls,
                    _ => StoreScreen.SnappingResource.None,
                });
                break;
            case ResourcesHintScreen.HintResult.ShowPortal:
                LookAt(Nearest.Cave, callback);
                break;
            case ResourcesHintScreen.HintResult.ShowLighthouse:
                LookAt(Nearest.Lighthouse, callback);
                break;
            default:
                callback?.Invoke(false);
                break;
        }
    }

    private static void LookAt(Transform? target, Action<bool>? callback)
    {
        callback?.Invoke(target is not null);
        if (target is not null && Location.Instance?.PlayerCharacter is { } hero)
            World.Current.Find<IGameplayCamera>()?.FocusTarget(hero, target, 0, GameSettings.Instance.TutorialCameraFocusTime, isAsked: true);
    }
}
