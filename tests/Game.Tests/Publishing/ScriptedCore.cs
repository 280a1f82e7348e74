using Tidemark.Game.Edition;

namespace Tidemark.Game.Tests.Publishing;

/// <summary>A publisher who answers what the test says.</summary>
internal sealed class ScriptedCore : ICoreManager
{
    public string Channel { get; init; } = "desktop";
    public string Project { get; init; } = "";

    /// <summary>The answers of the remote switch, one after the other.</summary>
    public Queue<string> Answers { get; init; } = [];

    public GameUpdate? Update { get; init; }

    public int Asked { get; private set; }

    /// <summary>How often the testers' dialog was asked for.</summary>
    public int Dialogs { get; private set; }

    public string GetChannel() => Channel;
    public string GetPrjid() => Project;

    public string GetCustomSwitch(string name)
    {
        Asked++;
        return Answers.TryDequeue(out var answer) ? answer : "";
    }

    public GameUpdate? GetUpdate() => Update;
    public string GetGameParameter(string name) => "";
    public void ShowDebugDialog() => Dialogs++;
    public void OpenPrivacyPolicy() { }
    public void OpenUserAgreementByWeb() { }
}
