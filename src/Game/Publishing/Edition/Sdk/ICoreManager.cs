namespace Tidemark.Game.Edition;

/// <summary>Where the game was published, what can be switched from afar, and the publisher's pages.</summary>
public interface ICoreManager
{
    /// <summary>The shop or portal through which the game came.</summary>
    string GetChannel();

    /// <summary>The number under which the publisher keeps the game.</summary>
    string GetPrjid();

    /// <summary>Empty while nothing is known.</summary>
    string GetCustomSwitch(string name);

    /// <summary>A value that the publisher tunes; empty when he has none.</summary>
    string GetGameParameter(string name);

    /// <summary>The newest version of the game; none when nobody knows of any.</summary>
    GameUpdate? GetUpdate() => null;

    /// <summary>For the publisher's testers.</summary>
    void ShowDebugDialog() { }

    void OpenPrivacyPolicy();
    void OpenUserAgreementByWeb();
}
