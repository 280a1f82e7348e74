using Tidemark.Game.Edition;

namespace Tidemark.Game;

/// <summary>One alert on the screen.</summary>
public abstract class Alert : Component, INeedsBox, IAlert, IBackButtonHandler, IPointerClick
{
    private bool _isClosed;

    public virtual string? Tag => Context.Options.Tag;

    protected IAlertImpressionContext Context { get; private set; } = null!;

    public void Show(IAlertImpressionContext context)
    {
        Context = context;
        context.AddActiveAlert(this);
        UserInputService.Instance?.AddBackButtonHandler(this);
        OnShow();
    }

    public virtual void Close()
    {
        if (_isClosed)
            return;
        Retire();
        OnClose();
    }

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        if (Context.Options.AllowCloseByClick)
            Close();
    }

    public virtual void OnBackButtonPressed(IBackButtonPressedEventArgs args)
    {
        if (!GameCtrl.ShowBackCloseView)
            return;
        if (!Context.Options.AllowCloseByClick)
        {
            args.Suppress();
            return;
        }
        Close();
        // An alert without a shade leaves the page behind it free, so the press also goes to that page.
        if (!Context.Options.ShowShade)
            args.PassThrough();
    }

    protected abstract void OnShow();

    /// <summary>Plays the closing animation, and then destroys the alert.</summary>
    protected abstract void OnClose();

    protected override void OnDestroyed()
    {
        if (!_isClosed && Context is not null)
            Retire();
    }

    private void Retire()
    {
        _isClosed = true;
        UserInputService.Instance?.RemoveBackButtonHandler(this);
        Context.RemoveActiveAlert(this);
    }
}
