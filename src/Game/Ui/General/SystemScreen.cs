namespace Tidemark.Game;

/// <summary>A dialog about the program, such as the settings. The tutorial points at nothing while it is open.</summary>
public abstract class SystemScreen<TScreen, TParameters> : PopupScreen<TScreen, TParameters, object>, IHidesTutorial
    where TScreen : SystemScreen<TScreen, TParameters>
{
    protected override void OnLoaded(TParameters parameters)
    {
        HiddenTutorial.Current.Hide(this);
        base.OnLoaded(parameters);
    }

    protected override void OnDisabled()
    {
        HiddenTutorial.Current.Release(this);
        base.OnDisabled();
    }
}
