namespace Tidemark.Game;

/// <summary>What the console asks of the game server. Whoever keeps saves there binds it as a service.</summary>
public interface ICloudSavesInspector
{
    bool IsServiceEnabled { get; }
    bool HasSession { get; }

    /// <summary>Whether the session can be used.</summary>
    bool IsSessionReady { get; }

    /// <summary>Empty while nobody knows.</summary>
    string UserId { get; }

    /// <summary>Compares the two saves, and lets the player choose where they differ.</summary>
    /// <returns>The name of the result, such as AsIs.</returns>
    Task<string> CheckAsync(CancellationToken token);

    Task UploadAsync(CancellationToken token);
}
