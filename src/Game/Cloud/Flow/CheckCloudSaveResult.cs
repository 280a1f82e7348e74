namespace Tidemark.Game;

/// <summary>What the search for a save in the cloud has led to.</summary>
public enum CheckCloudSaveResult
{
    /// <summary>It is not settled yet with which save the player goes on.</summary>
    None = 0,

    /// <summary>There is no cloud save, or it could not be read.</summary>
    NoData = 1,

    /// <summary>A newer version of the game has written the cloud save.</summary>
    VersionMismatch = 2,

    /// <summary>The player goes on with his own save, without being asked.</summary>
    AsIs = 3,

    UsedLocalSave = 4,
    UsedCloudSave = 5,
}
