namespace Tidemark.Game.Edition;

/// <summary>Asks the publisher whether there is a newer version of the game.</summary>
public sealed class VersionUpdate : Rook.Singleton<VersionUpdate>
{
    private const string UsualDescription = "检测到新版本，更多有趣内容等你来更新！";

    private VersionUpdate() { }

    public event Action<VersionUpdate>? Checked;

    public bool HasNewVersion { get; private set; }
    public string Version { get; private set; } = "";
    public string Description { get; private set; } = "";

    /// <summary>Where the new version can be had.</summary>
    public string Address { get; private set; } = "";

    /// <summary>Whether the present version may no longer be played.</summary>
    public bool IsForced { get; private set; }

    public void Check()
    {
        var update = Tessel.Current.Core.GetUpdate();
        HasNewVersion = update is not null && update.Version != $"{BuildInfo.Version}";
        (Version, Address, IsForced) = HasNewVersion ? (update!.Version, update.Address, update.IsForced) : ("", "", false);
        Description = !HasNewVersion ? "" : update!.Tips.Length > 0 ? update.Tips : UsualDescription;
        Checked?.Invoke(this);
    }
}
