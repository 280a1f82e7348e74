using System.Numerics;

namespace Tidemark.Game;

/// <summary>Shows and hides parts of the furniture editor one after the other.</summary>
public sealed class HomeScreenPageContainer : Component
{
    private const float Pause = 0.07f;                      // seconds between one part and the next
    private const float ShowTime = 0.2f;

    [Authored(IsMain = true)] private List<Group> _canvases = [];
    [Authored] private bool _onlyAlpha;

    public void Show(float startDelay)
    {
        SceneObject.SetActive(true);
        SetInitialState();
        for (var i = 0; i < _canvases.Count; i++)
            _canvases[i].ShowCanvasGroup(i * Pause + startDelay, ShowTime, onlyAlpha: _onlyAlpha);
    }

    /// <summary>Hides all parts at once, ready to appear.</summary>
    public void SetInitialState()
    {
        foreach (var part in _canvases)
        {
            part.Alpha = 0;
            if (!_onlyAlpha)
                part.Transform.LocalScale = Vector3.Zero;
        }
    }

    public void Hide(float startDelay)
    {
        for (var i = _canvases.Count - 1; i >= 0; i--)
            _canvases[i].HideCanvasGroup(i * Pause + startDelay, ShowTime, onlyAlpha: _onlyAlpha);
        // Switches the page off when its first part is hidden. If the page is shown again before that, the tweens of the first group are stopped, and this one with them.
        World.Tweens.Sequence().AppendInterval(startDelay + ShowTime).AppendCallback(() => SceneObject.SetActive(false)).SetTarget(_canvases[0]);
    }
}
