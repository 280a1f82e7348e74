namespace Tidemark.Game;

/// <summary>Questions and pages that the kit shows itself.</summary>
public interface IZephkitPages
{
    /// <summary>Whether the player was ever asked to rate the game.</summary>
    bool WasRateAppShown { get; }

    /// <summary>Whether his country lets him say what may be kept about him; none while nobody knows.</summary>
    bool? IsConsentApplicable { get; }

    void ShowRateApp();

    /// <summary>The game has asked in its own way; the kit need not ask any more.</summary>
    /// <param name="rating">Stars, or 0 without an answer.</param>
    void ShowCustomRateApp(int rating);

    void RevokeConsent();

    /// <summary>Whether there is a page on which players are helped.</summary>
    bool HasSupport { get; }

    void OpenSupport();

    /// <summary>Where the kit tells what it does with the data of players; empty without such a page.</summary>
    string PrivacyPolicyLink { get; }

    /// <summary>Opens the page of the game where it can be rated.</summary>
    void OpenStorePage();
}
