namespace Tidemark.Game;

/// <summary>The kit itself, and what it knows of the player.</summary>
public interface IZephkitCore
{
    bool IsInitialized { get; }

    /// <summary>0 for none.</summary>
    int Version => 0;

    /// <summary>Whether he has paid to see no adverts.</summary>
    bool IsPremium { get; }

    /// <summary>Unix time at which his subscription ends; 0 when the kit knows of none.</summary>
    int SubscriptionExpiration => 0;

    /// <summary>He has paid, perhaps on another device.</summary>
    void GrantPremium() { }

    /// <summary>Settings from afar as JSON; empty without any.</summary>
    string RemoteConfig { get; }

    /// <summary>The kit's windows, if it has any.</summary>
    Canvas? Canvas { get; }

    Canvas? BannerCanvas { get; }

    void Start(ZephkitConfiguration configuration);

    /// <summary>The game is ready to be played.</summary>
    void ReportLoaded();

    /// <summary>Asks for the number by which adverts know the device; an empty one when it is kept secret. False where there is none.</summary>
    bool RequestAdvertisingIdentifier(Action<string> callback) => false;

    /// <summary>Whether the publisher wants a window of the game before the adverts of that placement.</summary>
    bool HasCustomPopup(string placement);
}
