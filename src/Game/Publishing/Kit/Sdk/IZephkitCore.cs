namespace Tidemark.Game;

/// <summary>The publisher's kit, and what it knows of the player.</summary>
public interface IZephkitCore
{
    bool IsInitialized { get; }

    /// <summary>The version of the kit; 0 for none.</summary>
    int Version => 0;

    /// <summary>Whether the player has paid to see no adverts.</summary>
    bool IsPremium { get; }

    /// <summary>Unix time at which the player's subscription ends; 0 when the kit knows of none.</summary>
    int SubscriptionExpiration => 0;

    /// <summary>Tells the kit that the player has paid to see no adverts.</summary>
    void GrantPremium() { }

    /// <summary>The publisher's settings as JSON; empty without any.</summary>
    string RemoteConfig { get; }

    /// <summary>The kit's windows, if it has any.</summary>
    Canvas? Canvas { get; }

    Canvas? BannerCanvas { get; }

    void Start(ZephkitConfiguration configuration);

    /// <summary>Tells the kit that the game is ready to be played.</summary>
    void ReportLoaded();

    /// <summary>Asks for the id by which adverts know the device. False where there is none.</summary>
    bool RequestAdvertisingIdentifier(Action<string> callback) => false;

    /// <summary>Whether the game should show a window of its own before an advert with this placement.</summary>
    bool HasCustomPopup(string placement);
}
