namespace Tidemark.Game;

/// <summary>The same screens by the other name that code may use.</summary>
public class UiScreen<TScreen> : UIScreen<TScreen> where TScreen : UIScreen<TScreen>;

/// <inheritdoc cref="UiScreen{TScreen}"/>
public class UiScreen<TScreen, TParameters> : UIScreen<TScreen, TParameters> where TScreen : UIScreen<TScreen, TParameters>;

/// <inheritdoc cref="UiScreen{TScreen}"/>
public class UiScreen<TScreen, TParameters, TResult> : UIScreen<TScreen, TParameters, TResult> where TScreen : UIScreen<TScreen, TParameters, TResult>;
