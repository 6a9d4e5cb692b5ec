namespace Vantor;

/// <summary>A localization service, found through <see cref="SingletonInstance{T}"/>. The game ships without one.</summary>
public interface ILocalizationSingleton
{
    string ActiveLanguage { get; }
    bool IsMultiLanguageEnabled { get; }
    bool ForbidBoldText { get; }

    string GetTranslation(string text, params object[] arguments);
}
