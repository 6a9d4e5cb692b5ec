namespace Engine;

/// <summary>Asks the player how their data may be used.</summary>
public interface IConsent
{
    event Action? Opened;

    event Action? Closed;

    event Action? AdConsentUpdated;

    event Action? AnalyticsConsentUpdated;

    /// <summary>Whether consent is required.</summary>
    ConsentStatus Status { get; }

    bool IsAdConsentGranted { get; }

    bool IsAnalyticsConsentGranted { get; }

    /// <summary>Whether the dialog is on the screen.</summary>
    bool IsActive { get; }

    /// <summary>The dialog's object while it is on the screen.</summary>
    SceneObject? Dialog { get; }

    /// <summary>URLs that the dialog can link to.</summary>
    IReadOnlyList<string> PrivacyLinks { get; set; }

    /// <summary>Opens the dialog if consent is required and the player has never answered.</summary>
    void Initialize(ConsentStatus status);

    void Show();
}

public enum ConsentStatus
{
    NotSet,
    Applies,
    DoesNotApply,
    Unknown,
}
