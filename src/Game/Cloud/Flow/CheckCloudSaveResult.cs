namespace Tidemark.Game;

/// <summary>What came of looking for a save in the cloud.</summary>
public enum CheckCloudSaveResult
{
    /// <summary>Nobody is signed in, or the cloud save could not be taken.</summary>
    None = 0,

    /// <summary>There is none, or it could not be read.</summary>
    NoData = 1,

    /// <summary>A newer game has written it.</summary>
    VersionMismatch = 2,

    /// <summary>It is not newer than the player's own.</summary>
    AsIs = 3,

    UsedLocalSave = 4,
    UsedCloudSave = 5,
}
