namespace Tidemark.Game;

/// <summary>Questions and pages that the publisher's kit shows.</summary>
public interface IZephkitPages
{
    /// <summary>Whether the player was ever asked to rate the game.</summary>
    bool WasRateAppShown { get; }

    /// <summary>Whether the player's country lets him decide what may be kept about him; null while that is unknown.</summary>
    bool? IsConsentApplicable { get; }

    void ShowRateApp();

    /// <summary>Tells the kit that it need not ask for a rating.</summary>
    /// <param name="rating">The stars, or 0 without an answer.</param>
    void ShowCustomRateApp(int rating);

    void RevokeConsent();

    /// <summary>Whether there is a page on which players are helped.</summary>
    bool HasSupport { get; }

    void OpenSupport();

    /// <summary>The address of the privacy policy; empty without one.</summary>
    string PrivacyPolicyLink { get; }

    /// <summary>Opens the page on which players rate the game.</summary>
    void OpenStorePage();
}
