namespace Tidemark.Game;

/// <summary>A screen that takes nothing and gives nothing back.</summary>
public abstract class UIScreen<TScreen> : UIScreen<TScreen, object?, object>
    where TScreen : UIScreen<TScreen>;

/// <summary>A screen that gives nothing back.</summary>
public abstract class UIScreen<TScreen, TParameters> : UIScreen<TScreen, TParameters, object>
    where TScreen : UIScreen<TScreen, TParameters>;
