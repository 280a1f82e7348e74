namespace Tidemark.Game.Edition;

/// <summary>Tells through which shop the game came and what the publisher has switched on. Also opens the publisher's pages.</summary>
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
