using System.Runtime.CompilerServices;

namespace Tidemark.Game.Edition;

// Loads files that came with the game.
public sealed partial class GameCtrl
{
    /// <summary>Passes on the text of a file that came with the game, or an empty text if there is no such file.</summary>
    [OverloadResolutionPriority(1)]
    public void LoadStreamingAsset(string assetPath, Action<string>? callback)
    {
        if (string.IsNullOrWhiteSpace(assetPath))
            callback?.Invoke("");
        else
            StartRoutine(Later(() => callback?.Invoke(LoadStreamingAsset(assetPath))));
    }

    /// <summary>The text of a file that came with the game; empty if there is no such file.</summary>
    public string LoadStreamingAsset(string assetPath) => ReadText(ReadAsset(assetPath)) ?? "";

    private static IEnumerator<Wait> Later(Action action)
    {
        yield return Wait.Frame;
        action();
    }

    private static string? ReadText(byte[]? body) => body is null ? null : new StreamReader(new MemoryStream(body)).ReadToEnd();

    private byte[]? ReadAsset(string assetPath)
    {
        var path = assetPath.TrimStart('/');
        Log.Info($"loading streaming asset : {path}");
        return World.Content.ReadBytes(path);
    }
}
