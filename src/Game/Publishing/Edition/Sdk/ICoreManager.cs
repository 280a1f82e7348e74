namespace Tidemark.Game.Edition;

/// <summary>Where the game was published, what can be switched from afar, and the publisher's pages.</summary>
public interface ICoreManager
{
    /// <summary>The shop or portal through which the game came.</summary>
    string GetChannel();

    /// <summary>The number under which the publisher keeps the game.</summary>
    string GetPrjid();

    /// <summary>A switch that the publisher sets from afar; empty while it is unknown.</summary>
    string GetCustomSwitch(string name);

    /// <summary>A value that the publisher sets from afar; empty without one.</summary>
    string GetGameParameter(string name);

    /// <summary>The newest version of the game; null when none is known.</summary>
    GameUpdate? GetUpdate() => null;

    /// <summary>Opens the dialog for the publisher's testers.</summary>
    void ShowDebugDialog() { }

    void OpenPrivacyPolicy();
    void OpenUserAgreementByWeb();
}
