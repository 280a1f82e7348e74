namespace Tidemark.Game;

/// <summary>A screen with the usual look: a shade over the game, and a panel that pops up on it.</summary>
public abstract class PopupScreen<TScreen, TParameters, TResult> : UIScreen<TScreen, TParameters, TResult>
    where TScreen : PopupScreen<TScreen, TParameters, TResult>
{
    private const float PopTime = 0.3f;
    private const float Faint = 0.001f;                 // opacity at the start; at 0 the screen would let touches through to the buttons behind it

    [Authored] private Graphic? _shade;
    [Authored] private Transform _panel = null!;
    [Authored] private Button? _closeButton;
    [Authored] private Button? _touchBlocker;           // lies around the panel

    private bool _isLeaving;

    /// <summary>Whether the game stops as soon as the screen opens. Otherwise it stops only when a foe may attack.</summary>
    protected virtual bool PausesGame => false;

    /// <summary>Seconds that the closing takes.</summary>
    protected virtual float ClosingTime => PopTime;

    public override void OnBackButtonPressed(IBackButtonPressedEventArgs args) => GoBack(args);

    protected override void OnLoaded(TParameters parameters)
    {
        if (PausesGame)
            World.Clock.Pause(this);
        else
            StartRoutine(HoldFoes());
        if (_closeButton is not null)
        {
            _closeButton.Clicked += () => Close(default);
            if (!_closeButton.TryGetComponent<BackTap>(out _))
                _closeButton.SceneObject.AddComponent<BackTap>();
        }
        if (_touchBlocker is not null)
            _touchBlocker.Clicked += () => Close(default);
        base.OnLoaded(parameters);
        SetInputActive(false);
        PopUp();
    }

    protected override void Close(TResult? result)
    {
        if (_isLeaving)
            return;
        _isLeaving = true;
        TellResult(result);
        ClosingStarted();
        World.Tweens.Kill(this);
        Fade(_shade?.ToFadeTarget(), 0, ClosingTime, Ease.OutQuad);
        Fade(RootGroup?.ToFadeTarget(), 0, ClosingTime, Ease.OutExpo);
        _panel.ScaleTo(0, ClosingTime).SetTarget(this).SetUnscaled().OnCompleted(() =>
        {
            World.Clock.Resume(this);
            base.Close(result);
        });
    }

    private void PopUp()
    {
        if (_shade is not null)
        {
            var alpha = _shade.Color.A;
            _shade.Color = _shade.Color.WithAlpha(Faint);
            Fade(_shade.ToFadeTarget(), alpha, PopTime, Ease.OutQuad);
        }
        RootGroup?.Alpha = Faint;
        Fade(RootGroup?.ToFadeTarget(), 1, PopTime, Ease.OutQuad);
        _panel.LocalScale = System.Numerics.Vector3.Zero;
        _panel.ScaleTo(1, PopTime).SetTarget(this).SetEase(Ease.OutBack).SetUnscaled().OnCompleted(() => SetInputActive(true));
    }

    private void Fade(FadeTarget? target, float alpha, float seconds, Ease ease)
    {
        if (target is { } fading)
            World.Tweens.To(fading.GetAlpha, fading.SetAlpha, alpha, seconds).SetTarget(this).SetEase(ease).SetUnscaled();
    }
}
