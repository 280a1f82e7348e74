namespace Tidemark.Game;

/// <summary>What the search for a save in the cloud has led to.</summary>
public enum CheckCloudSaveResult
{
    /// <summary>The server has not confirmed who the player is, he is choosing already, or the cloud save could not be taken.</summary>
    None = 0,

    /// <summary>There is no cloud save, or it could not be read.</summary>
    NoData = 1,

    /// <summary>A newer version of the game has written the cloud save.</summary>
    VersionMismatch = 2,

    /// <summary>There is nothing to choose: the cloud save is an earlier state of the player's own, or he has chosen his own before.</summary>
    AsIs = 3,

    UsedLocalSave = 4,
    UsedCloudSave = 5,
}
