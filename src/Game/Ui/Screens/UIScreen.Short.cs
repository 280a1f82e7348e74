namespace Tidemark.Game;

/// <summary>A screen without parameters and without a result.</summary>
public abstract class UIScreen<TScreen> : UIScreen<TScreen, object?, object>
    where TScreen : UIScreen<TScreen>;

/// <summary>A screen without a result.</summary>
public abstract class UIScreen<TScreen, TParameters> : UIScreen<TScreen, TParameters, object>
    where TScreen : UIScreen<TScreen, TParameters>;
