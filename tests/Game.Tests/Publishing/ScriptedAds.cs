/*
 * Lets a test decide how an advert ends: OpenAd only notes the name and keeps the callback, and
 * the advert counts as open until Answer hands that callback a result. A later OpenAd replaces the
 * kept callback, and Answer without one throws.
 */
using Tidemark.Game.Edition;

namespace Tidemark.Game.Tests.Publishing;

/// <summary>Adverts that do what the test says.</summary>
internal sealed class ScriptedAds : IAdManager
{
    private Action<AdResult, AdResultParameters>? _closed;

    public event Action<string>? Clicked;

    public bool IsReady { get; set; }
    public List<string> Opened { get; } = [];
    public List<string> Closed { get; } = [];

    public bool IsAdReady(string name) => IsReady;

    public void OpenAd(string name, AdKind kind, Action<AdResult, AdResultParameters>? closed)
    {
        Opened.Add(name);
        _closed = closed;
    }

    public void CloseAd(string name) => Closed.Add(name);
    /// <summary>
    /// Shares the list with OpenAd but leaves the kept callback alone.
    /// </summary>
    public void OpenYsAdWhenReady(Box place, string name) => Opened.Add(name);
    public void Answer(AdResult result) => _closed!(result, new AdResultParameters());
    public void Click(string name) => Clicked?.Invoke(name);
}
